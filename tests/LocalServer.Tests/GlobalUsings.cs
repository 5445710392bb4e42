global using Client.DataModel.Tables;
global using Nexa;
global using Sixfold.Shared;
// A player's deeds are the conditions of quests.
global using Deed = Client.DataModel.Tables.QuestConditionTypes;
