namespace Client.Scripts;

/// <summary>What frames a card of one form.</summary>
public sealed class CardFormPreset
{
    [Scene] public Texture? Frame { get; private set; }
    [Scene] public Texture? Mask { get; private set; }
    [Scene] public Sprite? Glow { get; private set; }
}

/// <summary>The looks of one rarity: form 0 is the whole card, 1 the simple one; material 1 is for special cards.</summary>
public sealed class CardRarePreset
{
    [Scene] public CardFormPreset[] Forms { get; private set; } = [];
    [Scene] public Texture? Icon { get; private set; }
    [Scene] public Material[] Materials { get; private set; } = [];

    /// <summary>What lies over the picture of a whole card.</summary>
    public IEnumerable<Texture> Face => new[] { Icon, Forms.SafeGetElementAt(0)?.Frame, Forms.SafeGetElementAt(0)?.Mask }.OfType<Texture>();
}
