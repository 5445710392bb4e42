using Nexa;

namespace Client.Scenes.Menus;

/// <summary>One of the things that an exchange gives.</summary>
public sealed class ModelPrizeGroupParam(GetExchangeListResponse.PrizeGroupListParam prize)
{
    public long PrizeGroupId { get; } = prize.PrizeGroupId;
    public int Type { get; } = prize.Type;
    public long ItemId { get; } = prize.ItemId;
    public int Count { get; } = prize.Count;
}
