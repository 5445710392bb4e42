using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Copies of a card in a deck. Owned copies and those that are only planned are two records.</summary>
/// <param name="forceFlip">The card turns over when it is shown.</param>
public sealed class DeckCardRecord(ModelCard? modelCard, bool hasCard, IllustKit? illustKit, bool forceFlip = false) : CircularRecordMenu
{
    public DeckCardRecord(ModelCard? modelCard, IllustKit? illustKit) : this(modelCard, true, illustKit) { }

    public ModelCard? ModelCard { get; private set; } = modelCard;
    public IllustKit? IllustKit { get; } = illustKit;
    public bool HasCard { get; private set; } = hasCard;
    public bool ForceFlip { get; } = forceFlip;
    /// <summary>The card is still in the air.</summary>
    public bool IsAwaited { get; private set; }

    public long Id => ModelCard?.Id ?? 0;
    public long CardNameId => ModelCard?.CardNameId ?? 0;
    public long AbilityGroupId => ModelCard?.AbilityGroupId ?? 0;
    public long ClanId => ModelCard?.ClanId ?? 0;
    public int Rarity => ModelCard?.Rarity ?? 0;
    public int Grade => ModelCard?.Grade ?? 0;
    public bool IsSentinel => ModelCard?.IsSentinel ?? false;
    public byte Trigger => ModelCard?.Trigger ?? 0;
    public int Count => ModelCard?.Count ?? 0;

    public void SetTrigger(long trigger) => ModelCard?.SetTrigger(trigger);
    public void IncrementCard() => ModelCard?.Increment();
    public void DecrementCard() => ModelCard?.Decrement();

    public void SetAwaited(bool awaited)
    {
        IsAwaited = awaited;
        (Entity as DeckCardEntity)?.SetAwaited(awaited);
    }

    public void SetHasCard(bool hasCard) => HasCard = hasCard;

    public override void Reset()
    {
        ModelCard?.Reset();
        ModelCard = null;
    }
}
