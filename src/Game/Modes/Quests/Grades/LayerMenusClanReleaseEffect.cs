using Client.Scripts;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerHomeClanReleaseEffectButtonId { None, TapSkip, ButtonSkip }

/// <summary>Folds that open together, and their first leads: both by number.</summary>
public sealed record OpenedFolds
{
    public required IEnumerable<long>? Folds { get; init; }
    public required IEnumerable<long>? Leads { get; init; }
}

/// <summary>
/// A Fold opens, only once for each player: a lantern in its colour, and a fighter steps into the light and speaks.
/// Whatever the player hasn't seen when the game ends is shown at home.
/// </summary>
public sealed class LayerMenusClanReleaseEffect : LayerMenuButtons<ModelMenuBase, LayerHomeClanReleaseEffectButtonId>
{
    public const string DialogTitleClanRelease = "HOME_QUEST_DIALOG_TITLE_CLAN_RELEASED", DialogBodyClanRelease = "HOME_QUEST_DIALOG_BODY_CLAN_RELEASED";
    public const string DialogTitleFSRelease = "HOME_QUEST_DIALOG_TITLE_FS_RELEASED", DialogBodyFSRelease = "HOME_QUEST_DIALOG_BODY_FS_RELEASED";
    private const string DialogBodyNoRoom = "HOME_QUEST_DIALOG_BODY_CLAN_RELEASED_NO_ROOM";
    private const string MusicCueSheetName = "bgm_adv_character", MusicCueName = "bgm_adv_04a", SECueSheetName = "home", SECueName = "Release_clan";
    private const float MusicFade = 0.25f;

    public const string ClanReleaseEffectAnimatorStartState = "In", ClanReleaseEffectAnimatorWaitState = "Idle";

    [Scene] private Animator? _effectAnimator;
    [Scene] private SceneObject? _effectRoot;
    [Scene] private SceneObject? _town;
    /// <summary>Where the fighter appears.</summary>
    [Scene] private Transform? _clanCharacter;
    [Scene] private Image? _lampImage;
    [Scene] private Atlas? _lampAtlas;
    /// <summary>Lights that take the Fold's colour.</summary>
    [Scene] private Graphic[] _lights = [];
    /// <summary>The place behind them, which is coloured to match the Fold, too.</summary>
    [Scene] private Graphic? _place;
    [Scene] private RawImage? _clanNameImage, _flavorImage;
    [Scene] private Label? _talkLabel;
    [Scene] private Emitter[] _lineParticles = [], _randomLineParticles = [], _starDustParticles = [];
    [Scene] private ClanColorBG? _clanColorBG;

    private SceneObject? _figure;
    private bool _bringDecks;

    /// <summary>The Folds that are still to be shown.</summary>
    public List<long>? ClanList { get; private set; }
    public List<CircularRecordMenu> ClanNameList { get; private set; } = [];
    public List<ItemDialogRecord> ItemRecords { get; private set; } = [];
    public string PrevBgmCueName { get; private set; } = "";
    public string PrevBgmCueSheetName { get; private set; } = "";

    public static Answer Open(StateStack s, IOpener from, OpenedFolds opened) =>
        WayIn.Screen<LayerMenusClanReleaseEffect>(s, from, "Menus_ClanReleaseEF", opened.Folds, opened.Leads);

    /// <param name="argv">The model, the Folds, their first leads.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ClanList = (argv.SafeGetElementAt(1) as IEnumerable<long>)?.ToList() is { } clans ? Sorted(clans) : null;
        ClanNameList = [.. (ClanList ?? []).Select(RecordOf)];
        _bringDecks = ClanList?.All(clan => gv.ExistsDeckId(FirstDecks.Number(clan))) == true;
        static gv.ItemType TypeOf(long card) => GameData.UnitTable?[card]?.IsSp == true ? gv.ItemType.SpCard : gv.ItemType.Card;
        var leads = (IEnumerable<long>?)argv.SafeGetElementAt(2) ?? [];
        ItemRecords = [.. leads.Select(card => new ItemDialogRecord((int)TypeOf(card), card, 1))];
        GameHelper.SetActive(_effectRoot, false);
        Model!.MenuHeader?.Hide();
        Interactable = true;
        Fsm.Init(StateClanReleaseEffect_(Fsm));
        PushLoaders(Fsm, ClanList ?? []);
        Fsm.Push(StateInit_);
        (PrevBgmCueSheetName, PrevBgmCueName) = (MusicManager.CurrentPlayer?.CueSheetName ?? "", MusicManager.CurrentPlayer?.CueName ?? "");
        MusicManager.RequestStop(CueingType.Cliff, MusicFade);
    }

    public override void Reset()
    {
        base.Reset();
        ForceReleaseGesture();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        ReleaseGesture();
        if (!Interactable) Clicked.Clear();
        base.OnTickFrame();
    }

    /// <summary>The Folds in the order in which they were added to the game.</summary>
    public static List<long> Sorted(IEnumerable<long> clans) =>
        [.. clans.OrderBy(clan => GameData.ClanDataTable?[clan]?.StartDate, StringComparer.Ordinal)
            .ThenBy(clan => GameData.ClanDataTable?[clan]?.ReleaseFG).ThenBy(clan => clan)];

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResourceHelper.ReleaseUGuiRawImages([_clanNameImage, _flavorImage]);
    }

    private CircularRecordMenu RecordOf(long clan) => gv.FindDeck(FirstDecks.Number(clan)) is { } deck
        ? new DeckListRecord(new(deck), Model!.SpritePool, Model.GetIllustKit(), order: 0) { PrefabKey = nameof(DeckListEntity) }
        : new ClanDialogRecord(GameData.ClanIdToClanName(clan));

    private void PushLoaders(StateStack s, List<long> clans)
    {
        if (clans.Count == 0) return;
        if (Model!.ObjectPool != null)
            MenuStateDelegates.PushStateFigureLoader(s, clans.Select(GameData.ClanIdToDefaultCharacterFightSkinId).Where(skin => skin > 0), Model.ObjectPool);
        MenuStateDelegates.PushStateClanNameIconLoader(s, clans, Model.TextureMap);
        MenuStateDelegates.PushStateClanFlavorLoader(s, clans, Model.TextureMap);
    }

    private StateStackResult StateInit_(StateStack s)
    {
        var voices = (ClanList ?? []).Select(clan => GameData.ClanDataTable?[clan]?.ReleaseVoiceCueSheetName ?? "");
        foreach (var sheet in voices.Append(SECueSheetName).Append(MusicCueSheetName).Where(sheet => sheet != "").Distinct())
            CueManager.AddCueSheetWithCueSheetName(sheet);
        s.Pull();
        return StateStackResult.Yield;
    }

    private void Setup(long clanId)
    {
        var (clan, skin) = (GameData.ClanTable?[clanId], GameData.ClanIdToDefaultCharacterFightSkinId(clanId));
        World.Destroy(_figure);
        _figure = LivingFigure.Stand(Model!.ObjectPool, skin, _clanCharacter, "smile wave")?.Object;

        if (_lampImage != null) _lampImage.Sprite = _lampAtlas?.Get($"{clanId}");
        Show(_clanNameImage, GameData.ClanIdToClanNameIconAssetName(clanId));
        Show(_flavorImage, GameData.ClanIdToClanFlavorAssetName(clanId));
        if (_talkLabel != null) _talkLabel.Text = GameData.GetLocalizedText($"CLAN_RELEASE_TALK_{clanId}");
        if (clan != null)
        {
            foreach (var light in _lights) light.Color = clan.ImageColor.ToColor() with { A = light.Color.A };
            if (_place != null) _place.Color = clan.GalaxyBaseColor.ToColor();
            foreach (var line in _lineParticles) Tint(line, clan.ClanReleaseLineColor.ToColor());
            for (var i = 0; i < _randomLineParticles.Length; i++)
                Tint(_randomLineParticles[i], (i % 2 == 0 ? clan.ClanReleaseLineRandomColorMax : clan.ClanReleaseLineRandomColorMin).ToColor());
            foreach (var dust in _starDustParticles) Tint(dust, clan.ClanReleaseStarDustColor.ToColor());
        }

        _clanColorBG?.ChangeColor(clanId);
        GameHelper.SetActive(_effectRoot, true);
    }

    private IEnumerator StateClanReleaseEffect_(StateStack s)
    {
        if (ClanList is { Count: > 0 })
        {
            while (ClanList.Count > 0) yield return CoRelease(ClanList);
            GameHelper.SetActive(_effectRoot, false);
            GameHelper.SetActive(_town, true);
            yield return null;
            ShowClanDialog(s);
            yield return null;
        }

        ShowItemDialog(s);
        yield return null;
        Model!.MenuHeader?.Show(isSimple: false);
        if (PrevBgmCueName != "") MusicManager.RequestPlay(PrevBgmCueSheetName, PrevBgmCueName, CueingType.Cliff, MusicFade);
        PullLayer();
    }

    /// <summary>Shows the first of the Folds. One tap jumps to the end, the next one leaves it.</summary>
    private IEnumerator CoRelease(List<long> clans)
    {
        MusicManager.RequestPlay(MusicCueSheetName, MusicCueName, CueingType.Cliff, MusicFade);
        yield return null;
        var clan = clans[0];
        Setup(clan);
        clans.RemoveAt(0);
        GameData.SetReleasedClanId(clans);
        _effectAnimator?.Play(ClanReleaseEffectAnimatorStartState);
        if (GameData.ClanDataTable?[clan] is { ReleaseVoiceCueName: not "" } voice)
            VoiceManager.Play(voice.ReleaseVoiceCueSheetName, voice.ReleaseVoiceCueName);
        SoundManager.Play(SECueSheetName, SECueName);
        yield return null;
        while (!IsTapped && !IsAnimationEnd(ClanReleaseEffectAnimatorStartState)) yield return null;
        if (!IsTapped)
        {
            _effectAnimator?.Trigger("ClanOpen");
            yield return null;
            while (!IsTapped && _effectAnimator?.State.Is(ClanReleaseEffectAnimatorWaitState) == false) yield return null;
        }

        if (IsTapped)
        {
            VoiceManager.StopAll();
            SoundManager.StopAll();
            _effectAnimator?.Trigger("Skip");
            SoundOfSkip();
        }

        yield return null;
        while (!IsTapped) yield return null;
        _effectAnimator?.Trigger("Out");
        SoundOfSkip();
        yield return null;
        while (!IsAnimationEnd("Out")) yield return null;
    }

    /// <summary>A tap anywhere works like the button, but silently.</summary>
    private void SoundOfSkip()
    {
        if (Clicked.Id == LayerHomeClanReleaseEffectButtonId.ButtonSkip) SoundManager.PlayCommon("decide_small");
    }

    private bool IsTapped => Clicked.Id != LayerHomeClanReleaseEffectButtonId.None;

    private bool IsAnimationEnd(string state) => _effectAnimator?.State is not { } now || (now.Is(state) && now.Time >= 1);

    private void ShowClanDialog(StateStack s)
    {
        if (ClanNameList.Count > 0)
            LayerHomeClanDialog.Open(s, this, ClanNameList, DialogTexts.ToRead(DialogTitleClanRelease, _bringDecks ? DialogBodyClanRelease : DialogBodyNoRoom));
    }

    private void ShowItemDialog(StateStack s)
    {
        if (ItemRecords.Count == 0) return;
        GameData.SetReleasedFS(null);
        LayerMenuItemDialog.Open(s, this, ItemRecords, DialogTexts.ToRead(DialogTitleFSRelease, DialogBodyFSRelease), isBlack: true);
    }

    private void Show(RawImage? image, string texture)
    {
        if (image == null) return;
        image.Texture = Model!.TextureMap[texture];
        image.Enabled = image.Texture != null;
        if (image.Enabled) image.Transform.Resize(image.NativeSize.X, image.NativeSize.Y);
    }

    private static void Tint(Emitter particles, Color color)
    {
        particles.Stop();
        particles.Color = color with { A = particles.Color.A };
        particles.Play();
    }
}
