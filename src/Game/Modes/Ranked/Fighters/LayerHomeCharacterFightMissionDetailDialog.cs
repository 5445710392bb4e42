using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeCharacterFightMissionDetailDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeCharacterFightMissionDetailDialogButtonId
{
    None, NormalFight, QuickFight, QuickFightCountDown, QuickFightCountUp,
    DropItemDetailsPopup1, DropItemDetailsPopup2, DropItemDetailsPopup3, DropItemDetailsPopup4, DropItemDetailsPopup5,
    MissionItemDetailsPopup1, MissionItemDetailsPopup2, MissionItemDetailsPopup3, QuickEffectSkip, Close,
}

/// <summary>
/// One grade: its three stars and their rewards, what drops, and two ways to fight. The file QuickFight settles several fights at once.
/// </summary>
public sealed partial class LayerHomeCharacterFightMissionDetailDialog : LayerMenuButtonsDialog<LayerHomeCharacterFightMissionDetailDialogButtonId>
{
    public const int ReleaseFg = QuickFights.FirstGrade;

    [Scene] private Image? _characterFightDifficultyImage;
    [Scene] private Atlas? _difficultyAtlas;
    [Scene] private Label? _remainingLabel, _rulesLabel, _normalFightCost, _quickFightCost, _quickFightLockConditionLabel;
    [Scene] private SceneObject? _normalFightLockImage, _quickFightLockImage, _quickFightBaseLock;
    /// <summary>For each mission: its condition, its star, its reward and how many of it.</summary>
    [Scene] private Label[] _missionDetailsList = [], _achievementItemCountList = [];
    [Scene] private SceneObject[] _achievementGetIconList = [];
    [Scene] private UIItemThumbnail[] _achievementItemIconList = [], _dropItemIconList = [];
    [Scene] private SceneObject[] _dropItemRootList = [];
    [Scene] private Label[] _dropItemCountList = [];

    private readonly List<(int Type, long Id)> _missionAchievementItemList = [], _drops = [];

    public FightersGradeData FightersGradeData { get; private set; } = null!;
    public long CharacterId { get; private set; }
    public ModelHome ModelHome { get; private set; } = null!;
    public int BondsLevel { get; private set; }
    public int BondsPoint { get; private set; }

    private CharacterFightDeckRecord CpuDeck => GameData.CharacterFightDeckTable![FightersGradeData.CharacterFightDeckId]!;
    private int Cost => CpuDeck.StaminaConsumption;
    private bool HasAllStars => FightersGradeData.IsAchievement.All(star => star);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller, at home.</param>
    /// <param name="characterId">The fighter.</param>
    /// <param name="name">The picture of the fighter's name.</param>
    public static Answer Open(StateStack s, IOpener from, long characterId, Sprite? name, FightersGradeData grade, Bonds bonds)
    {
        var home = (ModelHome)from.Opener.Model!;
        return WayIn.Dialog<LayerHomeCharacterFightMissionDetailDialog>(
            s, from, "Home_CharacterFightMissionDetailDialog", characterId, name, grade, home.GetIllustKit(), home, home.ObjectPool,
            bonds.Level, bonds.Points);
    }

    /// <param name="argv">
    /// Answer, camera, the character, the picture of their name, the grade, pictures of cards, the home's model, the figures,
    /// bonds level and points.
    /// </param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CharacterId = (long)argv.SafeGetElementAt(2)!;
        FightersGradeData = (FightersGradeData)argv.SafeGetElementAt(4)!;
        ModelHome = (ModelHome)argv.SafeGetElementAt(6)!;
        (BondsLevel, BondsPoint) = (argv.SafeGetElementAt(8) as int? ?? 0, argv.SafeGetElementAt(9) as int? ?? 0);
        CloseId = DialogButtonId.Button1;
        GameHelper.SetActive(_quickFightStartEffectObject, false);
        Open();
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        SystemUI.ResetMask();
        PlayPopupSE();
        TitleLabel?.Text = $"{GameData.CharacterIdToCharacterName(CharacterId)}: {GameData.GetDifficulyLabelString(FightersGradeData.DifficultyId)}";
        _characterFightDifficultyImage?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(FightersGradeData.DifficultyId));
        _rulesLabel?.Text = GameData.GetSpecialRules(CpuDeck.FightRule, CpuDeck.PowerAdjust);
        ShowMissions();
        ShowDrops();
        ShowPrices();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void ShowMissions()
    {
        _missionAchievementItemList.Clear();
        for (var i = 0; i < _missionDetailsList.Length; i++)
        {
            var id = CpuDeck.MissionId.ElementAtOrDefault(i);
            var mission = GameData.MissionTable?[id];
            _missionDetailsList[i].Text = mission == null ? "" : GameData.GetMissionCondition(id);
            GameHelper.SetActive(_achievementGetIconList[i], FightersGradeData.IsAchievement.ElementAtOrDefault(i));
            Show(_achievementItemIconList[i], _achievementItemCountList[i], mission?.ItemId ?? 0, mission?.Count ?? 0);
            _missionAchievementItemList.Add(((int)GameData.ItemObjectIdToItemType(mission?.ItemId ?? 0), mission?.ItemId ?? 0));
        }
    }

    /// <summary>Shows what drops: first the grade's own drops, then those of events.</summary>
    private void ShowDrops()
    {
        var own = (GameData.DropItemTable?.Records ?? []).Where(drop => drop.DropItemId == CpuDeck.DropItemId).OrderBy(drop => drop.Id)
            .Select(drop => (Id: (long)drop.ItemId, Count: (long)drop.Count));
        var ofEvents = (GameData.Answer<SyncHomeResponse>()?.EventDropItemMasterList ?? []).Where(drop => drop.Fg == FightersGradeData.FightersGrade)
            .Select(drop => (Id: drop.ItemId, drop.Count));
        var drops = own.Concat(ofEvents).ToArray();
        _drops.Clear();
        for (var i = 0; i < _dropItemRootList.Length; i++)
        {
            GameHelper.SetActive(_dropItemRootList[i], i < drops.Length);
            if (i >= drops.Length) continue;
            Show(_dropItemIconList[i], _dropItemCountList[i], drops[i].Id, drops[i].Count);
            _drops.Add(((int)GameData.ItemObjectIdToItemType(drops[i].Id), drops[i].Id));
        }
    }

    private void Show(UIItemThumbnail view, Label count, long id, long number)
    {
        GameHelper.SetActive(view, id != 0);
        if (id != 0) view.Setup(id, ModelHome.GetItemKit());
        count.Text = number > 1 ? $"{number:N0}" : "";
    }

    /// <summary>Shows what fights cost; for a fight that isn't possible, the reason instead.</summary>
    private void ShowPrices()
    {
        var isShort = StaminaHelper.GetStamina() < Cost;
        _remainingLabel?.Text = FightersGradeData.IsRestrictionFight ? FightersGradeData.RemainingFightLabel : "";
        _normalFightCost?.Text = $"{Cost}";
        _quickFightCost?.Text = GameData.GetLocalizedText("FIGHTERS_COST_EACH", Cost);
        GameHelper.SetActive(_normalFightLockImage, isShort);
        GameHelper.SetActive(_quickFightLockImage, isShort);
        var isGradeMissing = (gv.Instance?.My?.Fg ?? 0) < ReleaseFg;
        GameHelper.SetActive(_quickFightBaseLock, isGradeMissing || !HasAllStars);
        _quickFightLockConditionLabel?.Text = isGradeMissing
            ? GameData.GetLocalizedText("HOME_CHARACTERFIGHT_OPEN_FG_CONDITION", ReleaseFg)
            : GameData.GetLocalizedText("FIGHTERS_STARS_FIRST");
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var button = Clicked.Id;
        switch (button)
        {
            case ButtonId.NormalFight or ButtonId.QuickFight when StaminaHelper.GetStamina() < Cost:
                SoundManager.PlayCommon("decide_small");
                s.Push(CoRecoverStamina(s));
                break;
            case ButtonId.NormalFight: s.Push(CoFight(s)); break;
            case ButtonId.QuickFight:
                SoundManager.PlayCommon("select");
                if (CanFightQuickly) s.Push(StateQuickFightPlayCountDialog_(s));
                break;
            case >= ButtonId.DropItemDetailsPopup1 and <= ButtonId.DropItemDetailsPopup5:
                ShowItem(s, _drops.ElementAtOrDefault(button - ButtonId.DropItemDetailsPopup1));
                break;
            case >= ButtonId.MissionItemDetailsPopup1 and <= ButtonId.MissionItemDetailsPopup3:
                ShowItem(s, _missionAchievementItemList.ElementAtOrDefault(button - ButtonId.MissionItemDetailsPopup1));
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Result?.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void ShowItem(StateStack s, (int Type, long Id) item)
    {
        if (item.Id != 0) MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, new ModelItem(item.Type, item.Id, 1), isBlackFrame: false);
    }

    private IEnumerator CoFight(StateStack s)
    {
        MenuStateDelegates.PushStateFight(s, this, new(CpuDeck, BondsLevel, BondsPoint, FightersGradeData));
        yield return null;
        ShowPrices();
    }

    private IEnumerator CoRecoverStamina(StateStack s)
    {
        MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
        yield return null;
        ShowPrices();
    }
}
