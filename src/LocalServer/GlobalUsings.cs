global using Client.DataModel;
global using Client.DataModel.Tables;
global using Nexa;
global using Sixfold.Shared;
