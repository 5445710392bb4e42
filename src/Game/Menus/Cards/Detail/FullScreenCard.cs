using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A page with nothing but an illustration.</summary>
public sealed class FullScreenCardRecord(ModelCard modelCard, IllustKit? illustKit) : CircularRecordMenu
{
    public ModelCard ModelCard { get; } = modelCard;
    public IllustKit? IllustKit { get; } = illustKit;
}

/// <summary>The illustration without frame and icons. A special print keeps its foil.</summary>
public sealed class FullScreenCardEntity : CircularEntityMenu
{
    private static readonly Texture NoFrame = new(1, 1, [0, 0, 0, 0]) { Name = "no frame" };

    [Scene] private RawImage? _cardIllust;

    private IllustKit? _kit;
    private IllustHandle? _handle;
    private Material? _foil;

    public new FullScreenCardRecord? Record => base.Record as FullScreenCardRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        GiveBack();
        if (Record is not { IllustKit: { } kit } record) return;
        (_kit, _handle) = (kit, CardPictures.Take(kit, record.ModelCard));
        Tick();
    }

    public override void Tick()
    {
        if (_cardIllust == null || _cardIllust.Enabled || _handle is not { IsLoading: false, CardTex: not null }) return;
        if (_handle.GlintMat != null) _foil = _kit!.NewMaterial(_handle.GlintMat);
        if (_foil != null) (_foil["_RareTex"], _foil["_MaskTex"], _foil["ENABLE_DRAW_ICON"], _foil["ENABLE_GLINT"]) = (NoFrame, Texture.White, 0, 1);
        (_cardIllust.Texture, _cardIllust.Material, _cardIllust.Enabled) = (_handle.CardTex, _foil, true);
    }

    public override void Reset()
    {
        base.Reset();
        GiveBack();
    }

    protected override void OnDestroyed() => GiveBack();

    private void GiveBack()
    {
        if (_cardIllust != null) (_cardIllust.Texture, _cardIllust.Material, _cardIllust.Enabled) = (null, null, false);
        _kit?.DelMaterial(_foil);
        _kit?.ReleaseHandle(_handle);
        (_kit, _handle, _foil) = (null, null, null);
    }
}
