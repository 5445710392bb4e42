global using Client.DataModel.Tables;
global using Client.DataModel;
global using Nexa;
global using Sixfold.Shared;
