using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>Fights with fighters: what they drop, and how well the player knows them afterwards.</summary>
public sealed partial class LayerFightResultTop
{
    private const float Rolls = 0.6f;

    [Scene] private SceneObject? _bondsRoot;
    [Scene] private Image? _charaFightSkin;
    [Scene] private Label? _charaFightName, _charaFightBondsLevel, _charaFightBondsGain;
    [Scene] private UIGauge? _charaFightBondsGauge;
    [Scene] private ResultRise? _bondsLevelUpEffect;

    private UIResultPartsDropItem? _drops;
    private UIResultPartsMission? _missions;

    /// <summary>A risen bond leads on by itself: to a new story, otherwise to the fighters.</summary>
    public bool IsBondsLevelUp { get; private set; }

    private ResultFightResponse.CharacterListParam? Friend
    {
        get
        {
            var character = GameData.ClanIdToDefaultCharacterId(Settings.P2!.ClanId);
            return Array.Find(Answer.CharacterList ?? [], bond => bond.CharacterId == character);
        }
    }

    private IEnumerator StateShowQuickCharacterFightResult_(StateStack s)
    {
        yield return CoQuickFights(s);
        yield return StateBonds_();
        if (!IsBondsLevelUp) yield return CoWaitForButton(s, FightResultButtonId.OkButton, FightResultButtonId.BackHome);
    }

    private IEnumerator StateShowCharacterFightResult_(StateStack s)
    {
        yield return CoDropsAndMissions();
        if (IsAnythingGained) yield return CoWaitForButton(s, FightResultButtonId.OkButton);

        GameHelper.SetActive(_missions, false);
        yield return CoSeasonPoints(alone: !_drops!.Object.Active);
        yield return StateBonds_();
        if (!IsBondsLevelUp)
            yield return CoOfferAgain(s, HasFightLeft ? Quest?.StaminaConsumption ?? 0 : 0, FightResultButtonId.OkButton, FightResultButtonId.BackHome);
    }

    /// <summary>Shows quick fights one by one, then everything they have brought together.</summary>
    private IEnumerator CoQuickFights(StateStack s)
    {
        var fights = Part<UIResultPartsQuickDropItem>(_resultPartsQuickDropItem);
        fights.SetUp(this, Answer);
        yield return fights.ShowDropItem();
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);

        GameHelper.SetActive(fights, false);
        _drops = Part<UIResultPartsDropItem>(_resultPartsDropItem);
        _drops.SetUp(this, DropItemData.Sum(DropItemData.Of(Answer, withBoss: false)));
        yield return _drops.ShowDropItem();
        yield return CoSeasonPoints();
    }

    /// <summary>A loss usually brings nothing but a few points, and nobody wants to see what they have missed.</summary>
    private bool IsAnythingGained => Record.isWin || Answer.DropItemList is { Length: > 0 } || Answer.IsMissionCleared.Any(isNew => isNew);

    private IEnumerator CoDropsAndMissions()
    {
        _drops = Part<UIResultPartsDropItem>(_resultPartsDropItem);
        _drops.SetUp(this, Answer);
        // A loss is short: without drops, their panel isn't shown either.
        GameHelper.SetActive(_drops, Record.isWin || _drops.DropItemList.Length > 0);
        _missions = Part<UIResultPartsMission>(_resultPartsMission, alone: !_drops.Object.Active);
        _missions.SetUp(this);
        GameHelper.SetActive(_missions, IsAnythingGained);
        if (!IsAnythingGained) yield break;
        yield return _drops.ShowDropItem();
        yield return _missions.StartMissionAhievementEffect();
    }

    private void ShowBonds()
    {
        GameHelper.SetActive(_bondsRoot, Type == FightType.Character);
        GameHelper.SetActive(_bondsLevelUpEffect, false);
        if (Type != FightType.Character) return;
        var clan = Settings.P2!.ClanId;
        ShowFace(_charaFightSkin, clan);
        _charaFightName?.Text = GameData.CharacterIdToCharacterName(GameData.ClanIdToDefaultCharacterId(clan));
        _charaFightBondsGain?.Text = "";
        ShowBonds(Settings.Level, LayerHomeFighterList.BondsGauge(Settings.Level, Settings.Point));
    }

    /// <summary>Shows a fighter's face. Without a picture it hides the image, which would be a white square.</summary>
    private void ShowFace(Image? image, long clan)
    {
        image?.Sprite = Model!.SpritePool.GetSprite(GameData.ClanIdToFaceSkinAssetName(clan));
        GameHelper.SetActive(image, image?.Sprite != null);
    }

    private void ShowBonds(int level, float gauge)
    {
        _charaFightBondsLevel?.Text = GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", level);
        _charaFightBondsGauge?.SetValue(gauge);
    }

    /// <summary>Shows how the bond has grown: by a level at most, as the server gives no more at once.</summary>
    private IEnumerator StateBonds_()
    {
        if (Friend is not { } friend) yield break;
        var level = Settings.Level;
        var from = LayerHomeFighterList.BondsGauge(level, Settings.Point);
        var to = LayerHomeFighterList.BondsGauge(friend.BondsLevel, friend.BondsPoint);
        IsBondsLevelUp = friend.BondsLevel > level;
        var filled = IsBondsLevelUp ? GameData.BondsLevelDataTable?.Records.Find(row => row.Level == level)?.PtRequired ?? 0 : 0;
        var gain = friend.BondsPoint - Settings.Point + filled;
        _charaFightBondsGain?.Text = gain > 0 ? $"+{gain}" : "";
        var end = IsBondsLevelUp ? 1 : Math.Max(from, to);
        Pace.Begin();
        if (from < end) yield return Pace.Count(Rolls, t => ShowBonds(level, from + (end - from) * t));
        if (!IsBondsLevelUp)
        {
            if (WinsToNextLevel(friend) is > 0 and var wins)
                _charaFightBondsLevel?.Text = GameData.GetLocalizedTextWithFormat("FIGHT_RESULT_BONDS_NEXT", wins, level + 1);
            yield break;
        }

        if (_bondsLevelUpEffect != null) yield return _bondsLevelUpEffect.Show(this, friend, OpenedGrade);
        ShowBonds(friend.BondsLevel, to);
    }

    /// <summary>How many more wins of the same grade lead to the next level; 0 on the last level.</summary>
    private long WinsToNextLevel(BondRow friend)
    {
        var needed = GameData.BondsLevelDataTable?.Records.Find(row => row.Level == friend.BondsLevel)?.PtRequired ?? 0;
        var grade = GameData.CharacterFightDeckTable?[Answer.UserCharacterFightList is [var fought, ..] ? fought.CharacterFightId : 0];
        return grade is { BondsPoint: > 0 } && needed > friend.BondsPoint ? (needed - friend.BondsPoint + grade.BondsPoint - 1) / grade.BondsPoint : 0;
    }

    /// <summary>Whether the grade can be fought again today: for hard grades the number of fights is limited.</summary>
    private bool HasFightLeft => Answer.UserCharacterFightList is not [{ IsStockLimited: true, StockCount: < 1 }, ..];

    /// <summary>The grade that this fight has opened. In the answer it follows the grade that was fought.</summary>
    private long OpenedGrade => (Answer.UserCharacterFightList ?? []).ElementAtOrDefault(1)?.CharacterFightId ?? 0;
}
