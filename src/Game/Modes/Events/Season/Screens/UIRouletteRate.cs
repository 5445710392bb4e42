namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A lantern on the wheel: what tokens are multiplied by in the lap that it lights.</summary>
public sealed class UIRouletteRate : Component
{
    [Scene] private Image? _rouletteImage;
    /// <summary>The glow of a lantern that has just been lit.</summary>
    [Scene] private SceneObject? _cardGlowEF;

    /// <summary>The rate; 1: the lantern is dark.</summary>
    public int Rate { get; private set; }
    public int MapId { get; private set; }

    public void SetRouletteRate(int id, int rate, Sprite? sprite)
    {
        (MapId, Rate) = (id, rate);
        _rouletteImage?.Sprite = sprite;
        Transform.LocalScale = Vector3.One;
        StopGlowEF_();
    }

    /// <summary>Shows another rate. A lantern that stays as it is doesn't glow.</summary>
    public void ChengeRouletteRate(int rate, Sprite? sprite)
    {
        if (Rate == rate) return;
        Rate = rate;
        _rouletteImage?.Sprite = sprite;
        GameHelper.SetActive(_cardGlowEF, true);
        Tween.Run(this, 0.6f, 1, 0.3f, Ease.OutBack, size => Transform.LocalScale = new(size));
    }

    public void StopGlowEF_() => GameHelper.SetActive(_cardGlowEF, false);
}
