using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The stage on which packs are opened. It closes after the last one, or when all are skipped.</summary>
public sealed class LayerStagingOpenPack : LayerMenuBase<ModelMenuBase>
{
    internal static readonly ScreenName Screen = "Menus_StagingOpenPack";
    private const string Sheet = "shop";

    [Scene] public GachaAnimationManager? GachaManager;
    [Scene] private Image? _folded, _wax, _opened;
    /// <summary>The pack's flaps, closed and folded out; neighbours have different colours.</summary>
    [Scene] private Image[] _flapsIn = [], _flapsOut = [];

    /// <summary>The card on which a finger rests, because the player wants to read it.</summary>
    private ModelCard? Held
    {
        get
        {
            var card = Gestures.GetValueOrDefault(0)?.LongTapped == true ? GetComponentAtScreenPosition<PackCard>(TouchCurrentPos) : null;
            return card == null ? null : GachaManager?.Turned(card);
        }
    }

    public static Answer Open(StateStack s, IOpener from, int packs, ModelDischargeCard[] cards) =>
        WayIn.Screen<LayerStagingOpenPack>(s, from, Screen, packs, cards);

    /// <param name="argv">The model, the number of packs, their cards.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CueManager.Register(Sheet, Sheet + ".acb");
        var pack = (Model as ModelOpenPack)?.CurrentPackRecord;
        if (pack != null) Wrap(pack, Model!.TextureMap);
        foreach (var card in GachaManager?.PackCards ?? []) card.SetFold(pack?.Fold ?? 0);
        GachaManager?.Setup((int)argv![1]!, (ModelDischargeCard[])argv[2]!, Model!.GetIllustKit());
        Fsm.Init(StateIdle_);
        PushStateFadeIn(Fsm, 0.15f);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        GameHelper.SetActive(this, false);
        CueManager.Unregister(Sheet);
        Interactable = false;
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
    }

    public override void DoInput()
    {
        ReleaseGesture();
        if (!Interactable) return;
        base.DoInput();
        CaptureGesture();
        var finger = Gestures.GetValueOrDefault(0);
        GachaManager?.Pull(finger);
        if (finger != null) GetComponentAtScreenPosition<PackCard>(TouchCurrentPos)?.OnClick();
    }

    private StateStackResult StateInit_(StateStack s)
    {
        Model?.MenuHeader?.Hide();
        Model?.MenuFooter?.Hide();
        Interactable = true;
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Held is { } card)
        {
            SoundManager.PlayCommon("select");
            MenuStateDelegates.PushStateShowCardDetail(s, this, card.Id);
            return StateStackResult.Yield;
        }

        if (GachaManager?.Animator?.State.Is("end") == false) return StateStackResult.Yield;
        PushStatePullLayer(s);
        s.Push(StateExit_);
        PushStateFadeOut(s, 0.12f, isPullLayer: false);
        return StateStackResult.Yield;
    }

    private StateStackResult StateExit_(StateStack s)
    {
        Model?.MenuHeader?.Show(isSimple: false);
        Model?.MenuFooter?.Show(isShowMainInfo: false);
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>Gives the pack the pictures of the one that was bought.</summary>
    private void Wrap(OpenPackRecord pack, TextureMap pictures)
    {
        Show(_folded, OpenPackRecord.Folded);
        Show(_wax, OpenPackRecord.Seal);
        Show(_opened, OpenPackRecord.Opened);
        for (var i = 0; i < _flapsIn.Length; i++) Show(_flapsIn[i], OpenPackRecord.FlapIn + i % 2);
        for (var i = 0; i < _flapsOut.Length; i++) Show(_flapsOut[i], OpenPackRecord.FlapOut + i % 2);

        void Show(Image? image, string part)
        {
            var picture = pictures[pack.PictureName(part)];
            if (image != null && picture != null) image.OverrideSprite = Sprite.Whole(picture);
        }
    }
}
