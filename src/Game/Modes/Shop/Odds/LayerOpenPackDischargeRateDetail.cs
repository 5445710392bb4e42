namespace Client.Scenes.Menus;

/// <summary>The odds of a pack, open to everybody.</summary>
public sealed class LayerOpenPackDischargeRateDetail : LayerMenuDialogBase
{
    [Scene] private UIPackDischargeRateDetail? _uIPackDischargeRateDetail;

    public OpenPackRecord? ViewRecord { get; private set; }

    public static Answer Open(StateStack s, IOpener from, OpenPackRecord pack) =>
        WayIn.Dialog<LayerOpenPackDischargeRateDetail>(s, from, new("OpenPack_DischargeRateDetail", "OpenPack_Top"), pack, from.Opener.Model?.GetItemKit());

    /// <param name="argv">Answer, camera, the pack, its pictures.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ViewRecord = (OpenPackRecord)argv![2]!;
        (BackKeyId, CloseId) = (DialogButtonId.Button4, DialogButtonId.Button1);
        Open();
        _uIPackDischargeRateDetail!.Initialize(Fsm, ViewRecord, argv.SafeGetElementAt(3) as ItemKit);
    }

    public override void Reset()
    {
        base.Reset();
        _uIPackDischargeRateDetail?.Reset();
        ViewRecord = null;
        GameHelper.SetActive(this, false);
    }
}
