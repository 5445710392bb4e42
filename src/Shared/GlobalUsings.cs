global using Client.DataModel;
global using Client.DataModel.Tables;
global using Client.Scenes.Fight;
global using Sixfold.Shared;
