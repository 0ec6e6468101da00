import type { Domain } from '../core/domain.ts';
import consignPurchases from './consignPurchases.ts';
import countProcesses from './countProcesses.ts';
import cuttingOrders from './cuttingOrders.ts';
import dashboard from './dashboard.ts';
import devices from './devices.ts';
import dictionaries from './dictionaries.ts';
import documents from './documents.ts';
import examples from './examples.ts';
import fabricProcessOrders from './fabricProcessOrders.ts';
import materials from './materials.ts';
import otherMaterials from './otherMaterials.ts';
import outsourceProposals from './outsourceProposals.ts';
import outsourceReport from './outsourceReport.ts';
import outsourcing from './outsourcing.ts';
import partners from './partners.ts';
import people from './people.ts';
import production from './production.ts';
import productionInbounds from './productionInbounds.ts';
import productionMaterials from './productionMaterials.ts';
import productionReport from './productionReport.ts';
import purchaseInbounds from './purchaseInbounds.ts';
import purchaseOrders from './purchaseOrders.ts';
import purchaseReports from './purchaseReports.ts';
import recoveries from './recoveries.ts';
import requisitions from './requisitions.ts';
import salesLines from './salesLines.ts';
import schedules from './schedules.ts';
import signin from './signin.ts';
import stock from './stock.ts';
import stocktaking from './stocktaking.ts';
import styles from './styles.ts';
import ticketSplit from './ticketSplit.ts';
import tickets from './tickets.ts';
import transferIns from './transferIns.ts';
import transfers from './transfers.ts';
import workers from './workers.ts';
import workOrderChanges from './workOrderChanges.ts';
import workOrders from './workOrders.ts';

/** In the order in which they are seeded: a later one may read what earlier ones have made. */
export const domains: Domain[] = [
  signin,
  people,
  devices,
  workers,
  partners,
  dictionaries,
  documents,
  materials,
  otherMaterials,
  styles,
  production,
  productionMaterials,
  fabricProcessOrders,
  salesLines,
  schedules,
  cuttingOrders,
  tickets,
  workOrders,
  workOrderChanges,
  ticketSplit,
  outsourcing,
  outsourceProposals,
  recoveries,
  purchaseOrders,
  consignPurchases,
  stock,
  purchaseInbounds,
  requisitions,
  productionInbounds,
  transfers,
  transferIns,
  stocktaking,
  countProcesses,
  outsourceReport,
  purchaseReports,
  productionReport,
  dashboard,
  examples,
];
