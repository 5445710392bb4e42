using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The house: a window for each clan's fighter, eight per page.</summary>
public sealed partial class LayerHomeFighterList
{
    public const int EntityCount = ClanSelectPageEntity.RowCount * ClanSelectPageEntity.ColumnCount;

    private readonly List<long> _openLockClanIdList = [];
    private CharacterFightClanSelectPageRecord[] _pages = [];
    /// <summary>The fighter grade that the player had when the windows were last filled.</summary>
    private int _grade;

    public int CurrentSelectIndex { get; private set; }
    /// <summary>Keeps the choice when the screen is reset.</summary>
    public int SaveSelectIndex { get; private set; }
    /// <summary>The fighters in the order of their windows.</summary>
    public IReadOnlyList<CharacterFightClanSelectRecord> FighterSelectRecords { get; private set; } = [];

    private CharacterFightClanSelectRecord? Selected => FighterSelectRecords.ElementAtOrDefault(CurrentSelectIndex);

    /// <summary>Whether a clan's fighter is at home. Clans whose day hasn't come, or that have no place in the order, aren't shown at all.</summary>
    public static ClanHelper.ClanState ClanDataRecordToClanState(ClanDataRecord clan, IReadOnlyCollection<long> fighters) =>
        clan.CharacterOrder < 1 || Periods.Date(clan.StartDate) > Director.CurrentTime ? ClanHelper.ClanState.Unimplemented
        : fighters.Contains(clan.DefaultCharacterId) ? ClanHelper.ClanState.Unlocked : ClanHelper.ClanState.Locked;

    /// <summary>How full the gauge of bonds is, from 0 to 1; a level that needs nothing more is full.</summary>
    public static float BondsGauge(int level, int points)
    {
        var needed = level < 1 ? null : GameData.BondsLevelDataTable?.Records.Find(row => row.Level == level);
        return needed == null ? 0 : needed.PtRequired == 0 ? 1 : (float)points / needed.PtRequired;
    }

    private IEnumerator StateSetCharacterSelectInfo_(StateStack s)
    {
        FindFighters();
        var skins = FighterSelectRecords.Where(f => f.ClanState == ClanHelper.ClanState.Unlocked)
            .Select(f => GameData.ClanIdToDefaultCharacterFightSkinId(f.ClanId));
        MenuStateDelegates.PushStateFigureLoader(s, skins.Where(skin => skin > 0), Model!.ObjectPool);
        yield return null;
        _pages = [.. FighterSelectRecords.Chunk(EntityCount).Select(page => new CharacterFightClanSelectPageRecord(page))];
        _viewer?.SetRecords(_pages);
        ChangeFighter_(s);
    }

    private void FindFighters()
    {
        var seen = GameData.GetCharacterFightOpenFightersGrade();
        var fighters = gv.Instance?.CharacterLotteryList.Select(who => who.CharacterId).ToHashSet() ?? [];
        var bonds = GameData.Answer<SyncHomeResponse>()?.CharacterList ?? [];
        _openLockClanIdList.Clear();
        var found = new List<CharacterFightClanSelectRecord>();
        foreach (var clan in (GameData.ClanDataTable?.Records ?? []).OrderBy(clan => clan.CharacterOrder))
        {
            var bond = Array.Find(bonds, bond => bond.CharacterId == clan.DefaultCharacterId);
            var (level, points) = (bond?.BondsLevel ?? 0, bond?.BondsPoint ?? 0);
            var isNew = seen < clan.ReleaseFG && clan.ReleaseFG <= Grade;
            if (isNew && clan.ReleaseFG != 0) _openLockClanIdList.Add(clan.Id);
            var icon = Model!.SpritePool.GetSprite($"charaselecticon@{clan.Id:D2}");
            var state = ClanDataRecordToClanState(clan, fighters);
            found.Add(new(clan.Id, icon, state, level, points, BondsGauge(level, points), isNew, FightType.Character));
        }

        GameData.SetCharacterFightOpenFightersGrade(_grade = Grade);
        // Fighters who are at home come before those who aren't.
        FighterSelectRecords = [.. found.Where(f => f.ClanState != ClanHelper.ClanState.Unimplemented)
            .OrderBy(f => f.ClanState == ClanHelper.ClanState.Locked)];
        _openLockClanIdList.RemoveAll(clan => !found.Exists(f => f.ClanId == clan && f.ClanState == ClanHelper.ClanState.Unlocked));
        if (_openLockClanIdList.Count == 0) return;
        // Fighters who have since come with a story are announced together with the others, once.
        static bool CameWithStory(long clan) => GameData.CharacterTable?[GameData.ClanIdToDefaultCharacterId(clan)]?.ReleaseStoryId > 0;
        foreach (var who in found.Where(f => f.ClanState == ClanHelper.ClanState.Unlocked && CameWithStory(f.ClanId)))
        {
            var key = $"Fighters.Told{who.ClanId}";
            if (!GameOptions.GetValue(key, false) && !_openLockClanIdList.Contains(who.ClanId)) _openLockClanIdList.Add(who.ClanId);
            GameOptions.SetValue(key, true);
        }
    }

    private void SelectEntity(StateStack s)
    {
        if (_viewer?.GetRecordAt(_viewer.SelectedIndex) is not CharacterFightClanSelectPageRecord page) return;
        var index = page.SelectedIndex + EntityCount * _viewer.SelectedIndex;
        if (FighterSelectRecords.ElementAtOrDefault(index) is not { } tapped) return;
        if (tapped.ClanState == ClanHelper.ClanState.Locked)
        {
            // The selection doesn't change.
            page.SetSelectedIndex(CurrentSelectIndex % EntityCount);
            s.Push(StateCharacterOpenConditionDialog_(s, GameData.ClanIdToDefaultCharacterId(tapped.ClanId)));
        }
        else if (index == CurrentSelectIndex)
        {
            ShowCharacterFightersGradePanel(s);
        }
        else
        {
            CurrentSelectIndex = index;
            ChangeFighter_(s);
        }
    }

    private void ChangeFighter_(StateStack s)
    {
        CurrentSelectIndex = Math.Clamp(CurrentSelectIndex, 0, Math.Max(FighterSelectRecords.Count - 1, 0));
        if (Selected == null) return;
        for (var i = 0; i < _pages.Length; i++)
        {
            _pages[i].SetIsSelected(i == CurrentSelectIndex / EntityCount);
            _pages[i].SetSelectedIndex(CurrentSelectIndex % EntityCount);
            (_pages[i].Entity as ClanSelectPageEntity)?.Deselect();
            (_pages[i].Entity as ClanSelectPageEntity)?.SetSelected();
        }

        ShowFighter(Selected);
        if (_viewer != null && _viewer.CurrentPage != CurrentSelectIndex / EntityCount + 1)
            _viewer.PushStateSelectSnapPage(s, CurrentSelectIndex / EntityCount + 1);
    }

    private void ShowFighter(CharacterFightClanSelectRecord fighter)
    {
        SelectedCharacterId = GameData.ClanIdToDefaultCharacterId(fighter.ClanId);
        _stage?.Show(Model!.ObjectPool, GameData.ClanIdToDefaultCharacterFightSkinId(fighter.ClanId), "wave");
        Show(_characterNameImage, GameData.ClanIdToCharacterNameSpriteName(fighter.ClanId));
        Show(_emblemImage, GameData.ClanIdToClanIconAssetName(fighter.ClanId));
        _clanNameLabel?.Text = GameData.ClanIdToClanName(fighter.ClanId);
        _bondsLevelLabel?.Text = GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", fighter.BondsLevel);
        _bondsGauge?.SetValue(fighter.BondsExpGauge);
        _nextLabel?.Text = NextOf(SelectedCharacterId, fighter.BondsLevel);
        Say($"FIGHTERS_SAYS_{SelectedCharacterId}");
    }

    private void Say(string text)
    {
        _talkLabel?.Text = GameData.GetLocalizedText(text);
        if (_balloon != null) Tween.Run(this, 0, 1, 0.4f, Ease.OutBack, t => _balloon.Transform.LocalScale = new(Math.Max(0, t)));
    }

    /// <summary>The chosen fighter, who knows the house, says something about a window.</summary>
    internal void TellOfWindow(string who)
    {
        if (!Interactable) return;
        SoundManager.PlayCommon("select");
        Say($"FIGHTERS_SAYS_{who}");
    }

    private static string NextOf(long character, int level)
    {
        var stories = (GameData.CharacterStoryDataTable?.Records ?? []).Where(story => story.CharacterId == character).Select(story => story.BondsLevel);
        var grades = (GameData.CharacterFightDeckTable?.Records ?? []).Where(grade => grade.CharacterId == character);
        return NextOf(level, [.. stories], grades, id => gv.Instance?.UserCharacterFightList.ContainsKey(id) == true) is var (next, isStory) && next > 0
            ? GameData.GetLocalizedText(isStory ? "FIGHTERS_NEXT_STORY" : "FIGHTERS_NEXT_GRADE", next)
            : GameData.GetLocalizedText("FIGHTERS_BONDS_FULL");
    }

    /// <summary>The next level of bonds that brings a story or a grade; 0: there is none. Grades that are already open don't count.</summary>
    public static (long Level, bool IsStory) NextOf(int level, long[] stories, IEnumerable<CharacterFightDeckRecord> grades, Predicate<long> isOpen)
    {
        var closed = grades.Where(grade => grade.NextGradeId != 0 && !isOpen(grade.NextGradeId)).Select(grade => (long)grade.NextGradeBondsLevel);
        var next = stories.Concat(closed).Where(one => one > level).DefaultIfEmpty().Min();
        return (next, stories.Contains(next));
    }

    private void Show(Image? image, string sprite)
    {
        if (image == null) return;
        image.Sprite = Model!.SpritePool.GetSprite(sprite);
        FighterName.Fit(image);
    }

    private void Turn(StateStack s, bool onward)
    {
        if (_viewer == null || (onward ? _viewer.CurrentPage >= _viewer.MaxPage : _viewer.CurrentPage <= 1)) return;
        SoundManager.PlayCommon("swipe");
        _viewer.PushStateMove(s);
    }

    private IEnumerator StateDefaultSelectCharacter_(StateStack s, long clanId)
    {
        var at = FighterSelectRecords.ToList().FindIndex(f => f.ClanId == clanId && f.ClanState == ClanHelper.ClanState.Unlocked);
        if (at < 0) yield break;
        CurrentSelectIndex = at;
        ChangeFighter_(s);
    }

    private void PushStateSelectCharacter_(StateStack s, long clanId)
    {
        s.Push(level =>
        {
            level.Pull();
            Visit(level, clanId);
            return StateStackResult.Yield;
        });
        s.Push(StateDefaultSelectCharacter_(s, clanId));
    }

    /// <summary>Opens the grades of a clan's fighter, or the condition for one who isn't at home yet.</summary>
    private void Visit(StateStack s, long clanId)
    {
        if (FighterSelectRecords.Any(f => f.ClanId == clanId && f.ClanState == ClanHelper.ClanState.Locked))
            s.Push(StateCharacterOpenConditionDialog_(s, GameData.ClanIdToDefaultCharacterId(clanId)));
        else ShowCharacterFightersGradePanel(s);
    }
}
