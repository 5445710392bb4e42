using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>The ground on which a deck fights, large.</summary>
public sealed class LayerMenuFightBGDetail : LayerMenuDialogBase
{
    [Scene] private RawImage? _rawImage;
    [Scene] private Label? _descriptionLabel;

    private readonly MaterialMap _materials = new();
    private long _id;

    public static Answer Open(StateStack s, IOpener from, long id) =>
        WayIn.Dialog<LayerMenuFightBGDetail>(s, from, "Menus_FightBGDetail", new FightBGDetailParcel(id));

    /// <param name="argv">Answer, camera, and the ground's id; 0 is everybody's first one.</param>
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

    /// <summary>Loads the ground. One that can't be had leaves the picture empty.</summary>
    private IEnumerator CoShowGround(StateStack s)
    {
        var name = GameData.FightBgIdToFightBgAssetName(_id);
        if (!_materials.ContainsKey(name)) MenuStateDelegates.PushStateFightBgMaterialLoader(s, _id, _materials);
        yield return null;
        _rawImage?.Texture = _materials[name]?["_MainTex"] as Texture;
    }
}
