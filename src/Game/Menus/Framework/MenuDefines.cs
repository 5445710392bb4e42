namespace Client.Scenes.Menus;

/// <summary>Fixed values of the menus. Each place's scene and music are in MenuDefines.Scenes.cs.</summary>
public static partial class MenuDefines
{
    /// <summary>Ticks of the next screen before the memory of a closed one is collected.</summary>
    public const int GCWaitFrame = 10;
    /// <summary>Seconds between a tap and the pop-up that it opens.</summary>
    public const float ShowDialogInterval = 0.05f;
    /// <summary>Higher counts are shown as this.</summary>
    public const long MaxDisplayNum = 9999999;

    public const int StaminaRecoverMinutes = StaminaClock.MinutesPerPoint;
    public static readonly TimeSpan StaminaRecoverTime = TimeSpan.FromMinutes(StaminaRecoverMinutes);

    public const int PlayerNameCharacterLimit = PlayerLimits.Name;
    public const int PlayerCommentCharacterLimit = PlayerLimits.Comment;
    public const int WordSearchCharacterLimit = 27;

    /// <summary>Decks that a player can own, and have on the board.</summary>
    public const int MaxCreatableDeck = PlayerLimits.Decks;
    public const int MaxPostableDeck = PlayerLimits.Posts;
    public const int DayDeckPostLimit = PlayerLimits.PostsADay;
    /// <summary>The hour at which the count of the day's posts starts again.</summary>
    public const int ResetDeckPostCountTime = Periods.FirstHour;
    public const int DeckNameCharacterLimit = PlayerLimits.DeckName;
    public const int DeckCommentCharacterLimit = PlayerLimits.DeckComment;
    public const int DeckCodeValidityDay = PlayerLimits.DaysOfDeckCode;

    /// <summary>How many cards a valid deck has, and the most that an unfinished one is stored with.</summary>
    public const int DeckCardCount = DeckRules.Cards;
    public const int CanSaveDeckCardLimit = PlayerLimits.CardsOfDeck;
    public const int MaxGrade = 3;
    /// <summary>Cards of each grade from 1.</summary>
    public const int GradeCardCount = DeckRules.OfEachGrade;
    /// <summary>Triggers of each kind but heal.</summary>
    public const int MaxTriggerCount = DeckRules.OtherTriggers;
    public const int MaxHealTriggerCount = DeckRules.Heals;
    public const int SentinelCount = DeckRules.Sentinels;
    public const int SameCardNameIdCardCount = DeckRules.Copies;
    /// <summary>Copies of one card that a player can own.</summary>
    public const int MaxHasCard = PlayerLimits.Copies;

    // What a new deck wears.
    public const long DefaultFightBgId = 600100001;
    public const long DefaultSleeveId = 610100001;
    public const long DefaultClanId = 11;

    /// <summary>The first month for which posts on the deck board can be searched.</summary>
    public const int DateConditionFilterDefaultStartYear = 2019;
    public const int DateConditionFilterDefaultStartMonth = 1;

    /// <summary>Seconds to wait for a card's picture.</summary>
    public const float CardIllustAssetLoadTimeout = 1;
    /// <summary>The clan of the elemental event.</summary>
    public const long ElementalClanId = 71;
    public const int QuickFightMaxCount = 10;
    public const int NextRankPoint = 100;

    public static Color UIMainColor1 => Defines.UIMainColor1;
    public static Color UIMainColor2 => Defines.UIMainColor2;
    public static Color UISubColor => Defines.UISubColor;
    public static Color LabelColor1 => Defines.LabelColor1;
    public static Color LabelWarningColor => new(1, 0.42f, 0.36f);
}
