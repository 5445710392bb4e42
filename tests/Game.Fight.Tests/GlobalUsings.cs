global using Client.DataModel;
global using Client.Scenes.Fight;
global using Sixfold.Engine;
