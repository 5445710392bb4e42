using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>
/// Draws a card: picture, frame, icons and power. It shows its back until its picture has loaded, then it turns over;
/// a picture that is already there is shown at once. One file per subject: Picture, Look.
/// </summary>
public sealed partial class MenuCard : Component
{
    public ModelCard? ModelCard { get; private set; }
    public IllustKit? IllustKit { get; private set; }

    public new long Id => ModelCard?.Id ?? 0;
    public int Grade => ModelCard?.Grade ?? 0;
    public bool IsFs => ModelCard?.IsFs ?? true;
    public int Rarity => ModelCard?.Rarity ?? 0;
    public int Power => ModelCard?.Power ?? 0;
    public bool IsSentinel => ModelCard?.IsSentinel ?? false;
    public bool IsSp => ModelCard?.IsSp ?? false;
    public byte Trigger => ModelCard?.Trigger ?? 0;
    public bool HasTrigger => ModelCard?.HasTrigger ?? false;
    public bool ShouldShowNewIcon => ModelCard?.IsNew ?? false;
    public bool Possess => ModelCard?.Possess ?? false;
    public int Count => ModelCard?.Count ?? 0;

    public void Setup(ModelCard card, IllustKit? kit)
    {
        GiveBack();
        (ModelCard, IllustKit) = (card, kit);
        (SpEnabled, IsGrayscale, IsGrayout) = (true, false, false);
        Take();
    }

    public void Setup(long cardId, IllustKit? kit) => Setup(new ModelCard(cardId, 0, 1, false, true), kit);

    public void Setup(MenuCard source)
    {
        if (source.ModelCard != null) Setup(source.ModelCard, source.IllustKit);
    }

    public void SetCount(int count) => ModelCard?.SetCount(count);

    /// <summary>Sentinels show their shield instead.</summary>
    public void SetTrigger(byte trigger)
    {
        if (IsSentinel || trigger == 0) return;
        ModelCard?.SetTrigger(trigger);
        RequestApply();
    }

    /// <summary>The card turns over to show its new trigger.</summary>
    public void SetTrigger(TriggerId trigger)
    {
        SetTrigger((byte)trigger);
        RequestFlip(_onFlipped);
    }

    public void Reset()
    {
        GiveBack();
        (ModelCard, IllustKit) = (null, null);
        ResetGrayscaleAndGrayout();
    }

    protected override void OnDestroyed() => GiveBack();
}
