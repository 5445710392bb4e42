using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>A set of the exchange: its name, what is said of it, and what is in it.</summary>
public sealed record SetPrizeParcel(string SetItemName, string Body, ModelPrizeGroupParam[] PrizeGroupParams);
