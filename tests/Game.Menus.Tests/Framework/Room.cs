using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Menus.Tests;

/// <summary>A menu scene without pictures: a caller that records what happens to it, and the common dialog.</summary>
internal sealed class Room : SceneMenuBase
{
    private static readonly (string Id, string[] Buttons)[] Presets = [("ASK", ["No@0", "Yes@1", ""]), ("TELL", ["Ok", "", ""])];

    public readonly List<string> Said = [];

    public Stage Stage = null!;

    public static Room Open(MenuScenes place = MenuScenes.Home)
    {
        var stage = new Stage();
        Managers.Stand();
        Director.BootUpFinished = true;
        var presets = new DialogPresetTable();
        presets.Records.AddRange(Presets.Select(p => new DialogPresetRecord { Id = p.Id, Caption = "{0}?", Descriptions = ["Of {1}", ""], Buttons = p.Buttons, BackId = 0, CloseId = -1 }));
        GameData.SetLocalDatabase(new DataAsset(presets) { Name = "dialogpresettable" });
        var o = new SceneObject("Room");
        var room = o.Add<Room>();
        (room.Stage, room.Model) = (stage, new SceneObject("Model", o.Transform).Add<Place>());
        ((Place)room.Model).Is(place);
        room.Model.LoadedLayerMap.Add("Menus_Dialog_white", Dialog("Menus_Dialog_white"));
        stage.Frames(3);
        return room;
    }

    /// <summary>With three buttons, a cross, and positions for one, two and three buttons.</summary>
    public static LayerMenuDialog Dialog(string name)
    {
        var root = new SceneObject(name);
        root.Add<Canvas>();
        var dialog = root.Add<LayerMenuDialog>();
        dialog.CanvasGroup = root.Add<Group>();
        dialog.FrameTransform = Child("Frame", root).Transform;
        (dialog.TitleLabel, dialog.BodyLabel) = (Child("Title", root).Add<Label>(), Child("Body", root).Add<Label>());
        dialog.Buttons = [.. new[] { "Button1", "Button2", "Button3" }.Select(button => Press(Child(button, root), () => dialog.OnClickedButton(button)))];
        dialog.ButtonLabels = [.. dialog.Buttons.Select(button => Child("Label", button.Object).Add<Label>())];
        dialog.ButtonClose = Press(Child("Close", root), dialog.OnClickedCloseButton);
        foreach (var (field, count) in new[] { ("_singleParents", 1), ("_doubleParents", 2), ("_tripleParents", 3) })
            typeof(LayerMenuDialogBase).GetField(field, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!
                .SetValue(dialog, Enumerable.Range(0, count).Select(i => Child($"{field}{i}", dialog.FrameTransform.Object).Transform).ToArray());
        root.Active = false;
        return dialog;
    }

    public LayerMenuDialog Asked => (LayerMenuDialog)Model!.LoadedLayerMap["Menus_Dialog_white"]!;

    /// <summary>Pushes what a caller would, and records the answer when the caller continues.</summary>
    public void Ask(Func<StateStack, Answer> push)
    {
        Fsm.Push(CoAsk());
        Stage.Frames(40);

        IEnumerator CoAsk()
        {
            var answer = push(Fsm);
            yield return null;
            Said.Add($"{answer.Button}");
        }
    }

    public string TakeSaid()
    {
        Stage.Frames(40);
        var said = string.Join(' ', Said);
        Said.Clear();
        return said;
    }

    protected override void Initialize(StateStack s) => s.Init(_ => StateStackResult.Yield);

    private static SceneObject Child(string name, SceneObject parent) => new(name, parent.Transform);

    private static Button Press(SceneObject o, Action act)
    {
        var button = o.Add<Button>();
        button.Clicked.Add(act);
        return button;
    }

    private sealed class Place : ModelMenuBase
    {
        public void Is(MenuScenes scene) => CurrentMenuScene = scene;
    }
}

/// <summary>A full screen that records what it is asked to do.</summary>
internal sealed class Page : LayerMenuBase<ModelMenuBase>
{
    public readonly List<string> Hooks = [];
    public bool LightsUp = true;
    public object?[]? Given;

    public static Answer Open(StateStack s, IOpener from, string[] things) => WayIn.Screen<Page>(s, from, "Page", things);

    public static Page In(Room room, string name, bool legacy = false)
    {
        var root = new SceneObject(name);
        root.Add<Canvas>();
        var page = root.Add<Page>();
        (page.CanvasGroup, page.Legacy) = (root.Add<Group>(), legacy);
        root.Active = false;
        room.Model!.LoadedLayerMap.Add(name, page);
        return page;
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Given = argv;
        Fsm.Init(static _ => StateStackResult.Yield);
        if (LightsUp) PushStateTransitionInAnimation(Fsm, 0.1f, false);
    }

    public void Leave() => PushStateTransitionOutAnimation(Fsm, 0.1f, isPullLayer: true);

    protected override void PushStateFriendPreProcess(StateStack s) => Hooks.Add("before");
    protected override void PushStateFriendPostProcess(StateStack s) => Hooks.Add("after");
    protected override void PushStateProfilePostProcess(StateStack s) => Hooks.Add($"left {Model!.Parcel}");
    public override bool PushStateInformation(StateStack s, Client.Scenes.Parcels.InformationParcel? parcel)
    {
        Hooks.Add($"news {parcel?.DefaultShowInfoId}");
        return true;
    }
}
