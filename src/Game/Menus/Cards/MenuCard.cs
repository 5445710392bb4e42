using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Draws a card.</summary>
public sealed partial class MenuCard : Component
{
    public ModelCard? ModelCard { get; private set; }
    public bool FlipRequested { get; private set; }
    /// <summary>Whether a special print may shine.</summary>
    public bool SpEnabled { get; private set; } = true;
    public bool IsGrayscale { get; private set; }
    public bool IsGrayout { get; private set; }

    public new long Id => ModelCard?.Id ?? 0;
    public int Grade => ModelCard?.Grade ?? 0;
    public int Rarity => ModelCard?.Rarity ?? 0;
    public bool IsSp => ModelCard?.IsSp ?? false;
    public bool Possess => ModelCard?.Possess ?? false;
    public int Count => ModelCard?.Count ?? 0;

    public void Setup(ModelCard card, IllustKit? kit) => NotBuilt.Answer();
    public void Setup(long cardId, IllustKit? kit) => Setup(new ModelCard(cardId, 0, 1, false, true), kit);
    public void Setup(MenuCard source) => NotBuilt.Answer();
    /// <summary>Turns the card over once its picture is there.</summary>
    public void RequestFlip(Action? onFlipped = null) => NotBuilt.Answer();
    public void ResetFlip() => FlipRequested = false;
    public void RequestApply() => NotBuilt.Answer();
    /// <summary>Loads again.</summary>
    public void PushStateCoStateInit() => NotBuilt.Answer();
    public void SetTrigger(byte trigger) => ModelCard?.SetTrigger(trigger);
    public void SetCount(int count) => ModelCard?.SetCount(count);
    public void SetSpEnable(bool value) => SpEnabled = value;
    public void SetIsGrayscale(bool value) => IsGrayscale = value;
    public void SetGrayscale(bool value) => NotBuilt.Answer();
    public void SetGrayout(bool value) => NotBuilt.Answer();
    public void ResetGrayscaleAndGrayout() => NotBuilt.Answer();
    public void SetActiveNewIcon(bool active) => NotBuilt.Answer();
    public void Reset() => ModelCard = null;
}
