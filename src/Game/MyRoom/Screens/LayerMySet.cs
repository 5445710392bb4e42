using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>One slot: a saved layout with its picture, or an empty place.</summary>
public sealed class MySetThumbnail : Component
{
    [Scene] private Label? _nameLabel, _messageLabel;
    [Scene] private RawImage? _picture;
    [Scene] private SceneObject? _emptyGroup, _filledGroup;
    private Texture? _own;

    /// <summary>Gets the slot and the name of the button that was tapped in it.</summary>
    public Action<MySetThumbnail, string>? Clicked { get; set; }
    public int MySetIndex { get; private set; }
    public long MySetId { get; private set; }
    public string SetName { get; private set; } = "";
    /// <summary>The slot has a layout without a picture.</summary>
    public bool ThumbnailNone { get; private set; }

    public void Setup(int index, PlacementContainer.MySetContent? set)
    {
        World.Destroy(_own);
        _own = set == null ? null : RoomCapture.Load(index);
        (MySetIndex, MySetId, ThumbnailNone) = (index, set?.MySetId ?? 0, set != null && _own == null);
        SetName = set?.Name ?? $"{GameData.GetLocalizedText("MYROOM_SET_DEFAULT_NAME")} {index + 1}";
        _nameLabel?.Text = SetName;
        _messageLabel?.Text = set == null ? GameData.GetLocalizedText("MYROOM_SET_NONE")
            : ThumbnailNone ? GameData.GetLocalizedText("MYROOM_SET_THUMBNAIL_NONE")
            : "";
        if (_picture != null) (_picture.Texture, _picture.Enabled) = (_own, _own != null);
        GameHelper.SetActive(_emptyGroup, set == null);
        GameHelper.SetActive(_filledGroup, set != null);
    }

    [SceneCall] private void OnClickedButton(string name) => Clicked?.Invoke(this, name);

    protected override void OnDestroyed() => World.Destroy(_own);
}

/// <summary>Six layouts to come back to.</summary>
public sealed class LayerMySet : LayerMenuButtons<ModelMyRoom, LayerMySet.ButtonId>
{
    public enum ButtonId { None, Set, Delete, Save, EditName, Back }

    /// <param name="MySetId">The layout to live in.</param>
    public sealed record Result(long MySetId);

    [Scene] private MySetThumbnail[] _slots = [];
    private MySetThumbnail _slot = null!;

    private PlacementContainer Placement => Model!.MyRoomContainers.Placement;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerMySet>(s, from, "MyRoom_MySet");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        foreach (var slot in _slots) slot.Clicked = OnClickedSlot;
        Show();
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        if (_slots.Any(slot => slot.ThumbnailNone)) Fsm.Push(CoTakePictures(Fsm));
    }

    /// <summary>Takes the pictures that are missing: on another machine, or of a layout that came as a present, there are none yet.</summary>
    private IEnumerator CoTakePictures(StateStack s)
    {
        Model!.MyRoomContainers.LoadMySetPlacementAssets(s);
        yield return null;
        foreach (var slot in _slots)
            if (slot.ThumbnailNone && Placement.SetAt(slot.MySetIndex) is { } layout) Model.TakePicture(layout);
        Show();
    }

    /// <summary>Notes the slot whose button was tapped. Nothing stays marked for later: a dropped tap is forgotten with it.</summary>
    private void OnClickedSlot(MySetThumbnail slot, string button)
    {
        if (!Interactable) return;
        _slot = slot;
        Clicked.Take(button);
    }

    private void Show()
    {
        for (var i = 0; i < _slots.Length; i++) _slots[i].Setup(i, Placement.SetAt(i));
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == ButtonId.None)
        {
            PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.Play("myroom", Clicked.Id == ButtonId.Back ? "cancel_myroom" : "select_myroom");
        if (Clicked.Id == ButtonId.Back) PushStateClose(s);
        else s.Push(CoAct(s, Clicked.Id, _slot));
        return StateStackResult.Yield;
    }

    private IEnumerator CoAct(StateStack s, ButtonId button, MySetThumbnail slot)
    {
        var named = $"“{slot.SetName}”\n";
        var answer = button switch
        {
            ButtonId.Set => ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SET_DIALOG", named),
            ButtonId.Delete => ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_DELETE_DIALOG", named),
            ButtonId.Save when slot.MySetId == 0 => ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_RECORD_DIALOG"),
            ButtonId.Save => ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_RECORD_DIALOG_OVERWRITE", named),
            ButtonId.EditName when slot.MySetId != 0 => ModelMyRoom.PushStateShowInputDialog(
                s, this, new() { Title = "MYROOM_SET_EDIT_NAME_TITLE", Body = "MYROOM_SET_EDIT_NAME_BODY" }, slot.SetName),
            _ => null,
        };
        if (answer == null) yield break;
        yield return null;
        if (!ModelMyRoom.IsDialogResultOK(answer) || (button == ButtonId.EditName && answer.Text == "")) yield break;
        switch (button)
        {
            case ButtonId.Set:
                Model!.ResFromLayer.SetResponce(ResponseFromLayer.Type.UpdateRoomFromMySet, new Result(slot.MySetId));
                PushStatePullLayer(s);
                // The room lights up again when it is furnished.
                PushStateFadeOut(s, 0.15f, false);
                break;
            case ButtonId.Delete: Placement.PushStateDeleteSet(s, slot.MySetIndex); break;
            case ButtonId.EditName: Placement.PushStateRenameSet(s, slot.MySetIndex, answer.Text); break;
            default: Placement.PushStateSaveSet(s, Model!.ObjManager.List, slot.MySetIndex, slot.SetName); break;
        }

        yield return null;
        if (button == ButtonId.Save && GameData.Answer<UpdateMySetResponse>() != null) Model!.TakePicture(slot.MySetIndex);
        Show();
    }
}
