global using Client.DataModel;
global using Client.DataModel.Tables;
global using Nexa;
global using Sixfold.Shared;
// A deed is what a player does, and what quests ask for.
global using Deed = Client.DataModel.Tables.QuestConditionTypes;
