global using Client.DataModel.Tables;
global using Nexa;
global using Sixfold.Shared;
// What a player does is what a quest asks for.
global using Deed = Client.DataModel.Tables.QuestConditionTypes;
