using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerDataLinkSelectButtonId;

namespace Client.Scenes.Menus;

public enum LayerDataLinkSelectButtonId { None, Close, Google, Twitter, Facebook }

/// <summary>Asks for the service.</summary>
public sealed class LayerDataLinkSelect : LayerMenuButtonsDialog<LayerDataLinkSelectButtonId>
{
    /// <summary>A mark for each service, beginning with number 1.</summary>
    [Scene] private SceneObject[] _linkedSNS = [];

    public LayerDataLinkSelectButtonId ResultId { get; private set; }
    public gv.InheritSNSTypes Service => ResultId switch
    {
        ButtonId.Google => gv.InheritSNSTypes.Google,
        ButtonId.Twitter => gv.InheritSNSTypes.Twitter,
        ButtonId.Facebook => gv.InheritSNSTypes.Facebook,
        _ => gv.InheritSNSTypes.None,
    };

    public static Answer Open(StateStack s, IOpener from) => WayIn.Dialog<LayerDataLinkSelect>(s, from, new("Menus_DataLinkSelect", "Menus_DataLink"));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        ResultId = ButtonId.None;
        for (var i = 0; i < _linkedSNS.Length; i++) GameHelper.SetActive(_linkedSNS[i], IsLinked((gv.InheritSNSTypes)(i + 1)));
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
    }

    public bool IsLinked(gv.InheritSNSTypes service) =>
        gv.Instance?.LinkSNSInfoList?.Exists(link => link.InheritSNSType == (int)service && link.IsAlreadyLinked) == true;

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == ButtonId.None) return StateStackResult.Yield;
        ResultId = Clicked.Id;
        SoundManager.PlayCommon(ResultId == ButtonId.Close ? "cancel" : "select");
        Close(s);
        return StateStackResult.Yield;
    }
}
