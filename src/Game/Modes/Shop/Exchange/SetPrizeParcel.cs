using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>A set of the exchange: its name, its description, and its contents.</summary>
public sealed record SetPrizeParcel(string SetItemName, string Body, ModelPrizeGroupParam[] PrizeGroupParams);
