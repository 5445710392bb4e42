using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>A large view of the ground on which a deck fights.</summary>
public sealed class LayerMenuFightBGDetail : LayerMenuDialogBase
{
    [Scene] private RawImage? _rawImage;
    [Scene] private Label? _descriptionLabel;

    private readonly MaterialMap _materials = new();
    private long _id;

    public static Answer Open(StateStack s, IOpener from, long id) =>
        WayIn.Dialog<LayerMenuFightBGDetail>(s, from, "Menus_FightBGDetail", new FightBGDetailParcel(id));

    /// <param name="argv">Answer, camera and a <see cref="FightBGDetailParcel"/>; id 0 is the default ground.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _id = argv.SafeGetElementAt(2) is FightBGDetailParcel { FightBgId: > 0 } parcel ? parcel.FightBgId : MenuDefines.DefaultFightBgId;
        CloseId = DialogButtonId.Button1;
        var ground = new ModelItem(_id, 1);
        TitleLabel?.Text = ground.Name;
        _descriptionLabel?.Text = ground.Description;
        Open();
        Fsm.Push(CoShowGround(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        _rawImage?.Texture = null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _materials.Clear();
    }

    /// <summary>Loads the ground. If it can't be loaded, the picture stays empty.</summary>
    private IEnumerator CoShowGround(StateStack s)
    {
        var name = GameData.FightBgIdToFightBgAssetName(_id);
        if (!_materials.ContainsKey(name)) MenuStateDelegates.PushStateFightBgMaterialLoader(s, _id, _materials);
        yield return null;
        _rawImage?.Texture = _materials[name]?["_MainTex"] as Texture;
    }
}
