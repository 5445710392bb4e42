using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>One of the rarest has the stage to itself: everything goes dark and silent, then its figure rises out of the card.</summary>
public sealed class PackRare : Component
{
    [Scene] private RawImage? _figureImage;
    /// <summary>The card that the figure steps out of: the whole card behind it, and the card's lower edge in front of it.</summary>
    [Scene] private MenuCard? _print, _pocket;
    [Scene] private Label? _nameLabel, _flavorLabel;
    [Scene] private SceneObject? _newObject;

    /// <summary>When the card leaves its place among the others, and when it stands on its stage.</summary>
    private const float Leaves = 0.62f, Arrives = 0.85f;

    private Vector3? _from, _to;
    private IllustKit? _kit;
    private IllustHandle? _handle;
    private long _clan;

    public bool Playing => Player?.Playing == true;
    private Transform? Print => _print?.Transform.Parent;
    private ClipPlayer? Player => Object.Get<ClipPlayer>();

    /// <param name="card">The card.</param>
    /// <param name="from">Its place among the others.</param>
    /// <param name="kit">Has its pictures.</param>
    public void Show(ModelCard card, Transform from, IllustKit? kit)
    {
        Forget();
        (_kit, _clan) = (kit, card.ClanId);
        _handle = kit?.AllocHandleWithUnitId(card.Id);
        kit?.RequestBodyTex(_handle);
        _print?.Setup(card.Id, kit);
        _pocket?.Setup(card.Id, kit);
        if (_nameLabel != null) _nameLabel.Text = card.Name;
        if (_flavorLabel != null) _flavorLabel.Text = GameData.UnitIdToFlavorText(card.Id);
        GameHelper.SetActive(_newObject, card.IsNew);
        GameHelper.SetActive(this, true);
        _to ??= Print?.Position;
        _from = from.Position;
        Player?.Play("PackRareRise");
    }

    /// <summary>The player has seen enough.</summary>
    public void End()
    {
        if (Player?["PackRareRise"] is { Enabled: true, Time: > 1.2f and < 3.4f } state) state.Time = 3.4f;
    }

    public void Hide()
    {
        GameHelper.SetActive(this, false);
        _print?.Reset();
        _pocket?.Reset();
        Forget();
    }

    protected override void OnFrame()
    {
        if (_figureImage != null) (_figureImage.Texture, _figureImage.Enabled) = (_handle?.BodyTex, _handle?.BodyTex != null);
        if (_from is { } from && _to is { } to && Player?["PackRareRise"] is { Enabled: true } rise)
            Print?.Position = Vector3.Lerp(from, to, Tween.At(Ease.OutCubic, Math.Clamp((rise.Time - Leaves) / (Arrives - Leaves), 0, 1)));
        if (!Playing) Hide();
    }

    protected override void OnDestroyed() => Forget();

    /// <summary>Each Fold has its own chord.</summary>
    [SceneCall] private void PlayChord() => SoundManager.Play("shop", $"chord_{_clan}");

    private void Forget()
    {
        _kit?.ReleaseHandle(_handle);
        _handle = null;
    }
}
