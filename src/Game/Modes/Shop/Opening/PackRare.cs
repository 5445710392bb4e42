using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>One of the rarest has the stage for itself: everything is dark and silent, then its figure rises out of the card.</summary>
public sealed class PackRare : Component
{
    [Scene] private RawImage? _figureImage;
    /// <summary>The card that it steps out of: the whole behind it, and its lower edge before it.</summary>
    [Scene] private MenuCard? _print, _pocket;
    [Scene] private Label? _nameLabel, _flavorLabel;
    [Scene] private SceneObject? _newObject;

    private IllustKit? _kit;
    private IllustHandle? _handle;
    private long _clan;

    public bool Playing => Player?.Playing == true;
    private ClipPlayer? Player => Object.Get<ClipPlayer>();

    public void Show(ModelCard card, IllustKit? kit)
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
        if (!Playing) Hide();
    }

    protected override void OnDestroyed() => Forget();

    /// <summary>Each Fold has a chord of its own.</summary>
    [SceneCall] private void PlayChord() => SoundManager.Play("shop", $"chord_{_clan}");

    private void Forget()
    {
        _kit?.ReleaseHandle(_handle);
        _handle = null;
    }
}
