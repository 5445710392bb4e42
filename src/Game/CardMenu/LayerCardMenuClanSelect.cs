using Client.Scenes.Parcels;
using Plinth.Devices;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ClanHelper;
using ButtonId = Client.Scenes.Menus.LayerCardMenuClanSelectButtonId;

namespace Client.Scenes.Menus;

public enum LayerCardMenuClanSelectButtonId { None, Back, Decide, Lantern }

/// <summary>Chooses the Fold of a new deck. A fighter fills the screen in the light of their Fold; in front, the Folds hang as lanterns.</summary>
public sealed class LayerCardMenuClanSelect : LayerMenuButtons<ModelMenuBase, LayerCardMenuClanSelectButtonId>
{
    private const float FadeSeconds = 0.15f, DarkSeconds = 0.15f, StepSeconds = 0.3f, StepLength = 60,
        TalkWaits = 0.2f, FlickLength = 50, FlickThreshold = 0.9f, LanternStep = 212;
    private const int FullSized = 3;

    [Scene] private ClanStage? _stage;
    /// <summary>The lanterns that the layout contains.</summary>
    [Scene] private ClanLantern[] _lanterns = [];
    [Scene] private Graphic? _halo;
    [Scene] private Label? _nameLabel, _clanDescLabel, _talkLabel, _decideLabel;
    [Scene] private Transform? _balloon;

    /// <summary>The lanterns in sight, one for each Fold that the tables open.</summary>
    private ClanLantern[] _shown = [];
    private int _chosen;
    private Vector3 _fighterPlace;

    private long Clan => _shown[_chosen].Clan;
    private bool IsOpen => GetClanState(Clan) == ClanState.Unlocked;

    protected override void OnCreate()
    {
        base.OnCreate();
        _fighterPlace = _stage!.Fighter!.LocalPosition;
    }

    public static Answer Open(StateStack s, IOpener from, ClanSelectParcel parcel) =>
        WayIn.Screen<LayerCardMenuClanSelect>(s, from, "CardMenu_ClanSelect", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        HangLanterns();
        _chosen = Math.Max(0, Array.FindIndex(_shown, lantern => GetClanState(lantern.Clan) == ClanState.Unlocked));
        ShowFolds();
        Fsm.Init(StateIdle_);
        PushStateFadeIn(Fsm, FadeSeconds);
    }

    public override void OnTickFrame()
    {
        ReleaseGesture();
        CaptureGesture();
        base.OnTickFrame();
    }

    /// <summary>The scene opens other screens of the work table, once this one has closed.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        if (parcel != null) Leave(s, parcel);
        return false;
    }

    /// <summary>A grade reached in the meantime may have opened a Fold.</summary>
    protected override void PushStateShowQuestPostProcess(StateStack s) => ShowFolds();

    private void ShowFolds()
    {
        foreach (var lantern in _shown) lantern.Setup(GetClanState(lantern.Clan), GameData.ClanDataTable?[lantern.Clan]?.ReleaseFG ?? 0);
        _shown[_chosen].SetChosen(true);
        UpdateClanInfo_(1);
    }

    /// <summary>The lanterns hang side by side, smaller if there are many. A Fold that has no lantern of its own yet gets a copy of the first one.</summary>
    private void HangLanterns()
    {
        long[] folds = [.. DeckClans];
        foreach (var fold in folds.Except(_lanterns.Select(lantern => lantern.Clan)).ToArray())
        {
            var copy = World.Copy(_lanterns[0].Object, _lanterns[0].Transform.Parent).Get<ClanLantern>()!;
            copy.Clan = fold;
            _lanterns = [.. _lanterns, copy];
        }

        foreach (var lantern in _lanterns) GameHelper.SetActive(lantern, folds.Contains(lantern.Clan));
        _shown = [.. folds.Select(fold => _lanterns.First(lantern => lantern.Clan == fold))];
        var size = Math.Min(1, (float)FullSized / _shown.Length);
        foreach (var (i, lantern) in _shown.Index())
        {
            var place = lantern.Transform;
            (place.AnchoredPosition, place.LocalScale) =
                (new((i - (_shown.Length - 1) / 2f) * LanternStep * size, place.AnchoredPosition.Y, 0), new(size, size, 1));
            lantern.Tapped = _ => Clicked.Take(ButtonId.Lantern, i, Interactable);
        }
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var id = Clicked.Id;
        if (id == ButtonId.Back)
        {
            SoundManager.PlayCommon("cancel");
            Leave(s, new DeckSelectParcel(DeckMode.Construction, showNewDeckCreateDialog: true));
        }
        else if (id == ButtonId.Decide) Decide(s);
        else if (id == ButtonId.Lantern) Choose(s, (int)Clicked.About);
        else if (!PushStateClickedBars(s)) Flick();
        return StateStackResult.Yield;
    }

    /// <summary>A second tap on the chosen lantern decides.</summary>
    private void Choose(StateStack s, int index)
    {
        if (index == _chosen) Decide(s);
        else ChangeClan_(index);
    }

    private void Flick()
    {
        foreach (var gesture in Gestures.Values.Where(gesture => gesture.Done && gesture.Mode is GestureMode.Flick or GestureMode.Swipe))
        {
            var way = gesture.Dot(Vector3.UnitX, FlickLength);
            var next = _chosen + (way <= -FlickThreshold ? 1 : way >= FlickThreshold ? -1 : 0);
            if (next == _chosen || next < 0 || next >= _shown.Length) continue;
            ChangeClan_(next);
            return;
        }
    }

    /// <summary>For a Fold that isn't open, leads to the quests that open it.</summary>
    private void Decide(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        if (!IsOpen)
        {
            PushStateShowQuest(s);
            return;
        }

        var deck = new OrganizeParcel();
        deck.SetSelectedClanId(Clan);
        Leave(s, deck);
    }

    private void Leave(StateStack s, object next)
    {
        Model!.Parcel = new(next);
        PushStateFadeOut(s, FadeSeconds, isPullLayer: true);
    }

    /// <summary>The light goes out, the scene changes in the dark, and the next fighter steps into a light of their own.</summary>
    private void ChangeClan_(int index)
    {
        SoundManager.PlayCommon("select");
        _shown[_chosen].SetChosen(false);
        var side = Math.Sign(index - _chosen);
        _chosen = index;
        _shown[index].SetChosen(true);
        Tween.Run(this, 1, 0, DarkSeconds, Ease.OutQuad, Light, () => UpdateClanInfo_(side));
    }

    private void UpdateClanInfo_(int side)
    {
        var (skin, open) = (SupplyHelper.GetDefaultSkinId(Clan), IsOpen);
        var data = GameData.ClanDataTable?[Clan];
        _stage!.Show(Clan, skin);
        _nameLabel!.Text = GameData.ClanIdToClanName(Clan);
        _clanDescLabel!.Text = open ? GameData.GetLocalizedText(data?.DescId) : GameData.GetLocalizedText("CARDMENU_CLAN_OPENS", data?.ReleaseFG ?? 0);
        _talkLabel!.Text = GameData.GetLocalizedText($"CARDMENU_CLAN_TALK_{Clan}");
        _decideLabel!.Text = open
            ? GameData.GetLocalizedText("CARDMENU_CLAN_DECIDE", GameData.FightSkinIdToCharacterName(skin))
            : GameData.GetLocalizedText("CARDMENU_CLAN_QUESTS");
        Tween.Run(this, 0, 1, DarkSeconds, Ease.OutQuad, Light);
        Tween.Run(this, side * StepLength, 0, StepSeconds, Ease.OutBack, x => _stage.Fighter!.LocalPosition = _fighterPlace + new Vector3(x, 0, 0));
        _balloon!.LocalScale = Vector3.Zero;
        if (open) Tween.Run(this, -TalkWaits / StepSeconds, 1, StepSeconds + TalkWaits, Ease.Linear, Talk);
    }

    private void Talk(float way) => _balloon!.LocalScale = new(way <= 0 ? 0 : Tween.At(Ease.OutBack, way));

    /// <summary>A fighter whose Fold isn't open yet stays in the dark, with a rim of light.</summary>
    private void Light(float light)
    {
        _stage!.Light(IsOpen ? light : 0);
        _halo!.Color = _stage.LightColor with { A = light * 0.16f };
    }
}
