using Client.DataModel;

namespace Client.Scenes.Parcels;

/// <summary>To the fight reception: fight again, with another deck or the same.</summary>
public sealed class RetryFightParcel(FightType type, long deckId, bool isChangeDeck)
{
    public FightType FightType { get; } = type;
    public long UsedDeckId { get; } = deckId;
    public bool IsChangeDeck { get; } = isChangeDeck;
}
