using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>A property for each table that the client reads; null while the table isn't loaded.</summary>
public sealed partial class GameData
{
    // Texts and dialogs
    public static DialogPresetTable? DialogPresetTable => Table<DialogPresetTable>();
    public static TextTable? TextTable => Table<TextTable>();

    // Tutorial
    public static TutorialAcceptButtonIdsTable? TutorialAcceptButtonIdsTable => Table<TutorialAcceptButtonIdsTable>();
    public static TutorialConditionsTable? TutorialConditionsTable => Table<TutorialConditionsTable>();
    public static TutorialStepTable? TutorialStepTable => Table<TutorialStepTable>();
    public static TutorialTable? TutorialTable => Table<TutorialTable>();

    // Help, tips and screens
    public static HelpCategoryTable? HelpCategoryTable => Table<HelpCategoryTable>();
    public static HelpSubCategoryTable? HelpSubCategoryTable => Table<HelpSubCategoryTable>();
    public static HelpTextGroupTable? HelpTextGroupTable => Table<HelpTextGroupTable>();
    public static HelpTextTable? HelpTextTable => Table<HelpTextTable>();
    public static MiddleDownloadTipsTable? MiddleDownloadTipsTable => Table<MiddleDownloadTipsTable>();
    public static NotificationTable? NotificationTable => Table<NotificationTable>();
    public static OpenScenesTable? OpenScenesTable => Table<OpenScenesTable>();
    public static TipsTextTable? TipsTextTable => Table<TipsTextTable>();

    // Characters, clans, nations
    public static CharacterSkinTable? CharacterSkinTable => Table<CharacterSkinTable>();
    public static CharacterTable? CharacterTable => Table<CharacterTable>();
    public static CharacterVoiceTable? CharacterVoiceTable => Table<CharacterVoiceTable>();
    public static ClanDataTable? ClanDataTable => Table<ClanDataTable>();
    public static ClanLvTable? ClanLvTable => Table<ClanLvTable>();
    public static ClanTable? ClanTable => Table<ClanTable>();
    public static FightSkinTable? FightSkinTable => Table<FightSkinTable>();
    public static NationTable? NationTable => Table<NationTable>();
    public static RaceTable? RaceTable => Table<RaceTable>();

    // Texts on cards
    public static AbilityTextTable? AbilityTextTable => Table<AbilityTextTable>();
    public static KeywordDefinitionTable? KeywordDefinitionTable => Table<KeywordDefinitionTable>();
    public static NameGroupTable? NameGroupTable => Table<NameGroupTable>();
    public static UnitTextTable? UnitTextTable => Table<UnitTextTable>();

    // Fight time
    public static FightTimeTable? FightTimeTable => Table<FightTimeTable>();

    // Tracking
    public static UserTrackingTable? UserTrackingTable => Table<UserTrackingTable>();

    // Cards and abilities
    public static AbilityEffectTable? AbilityEffectTable => Table<AbilityEffectTable>();
    public static AbilityTable? AbilityTable => Table<AbilityTable>();
    public static AbilityVFXTable? AbilityVFXTable => Table<AbilityVFXTable>();
    public static AttackEffectTable? AttackEffectTable => Table<AttackEffectTable>();
    public static AttackVFXTable? AttackVFXTable => Table<AttackVFXTable>();
    public static CardEntranceTable? CardEntranceTable => Table<CardEntranceTable>();
    public static GradeTable? GradeTable => Table<GradeTable>();
    public static InvokeConditionTable? InvokeConditionTable => Table<InvokeConditionTable>();
    public static InvokeCostTable? InvokeCostTable => Table<InvokeCostTable>();
    public static OutsideCardGroupTable? OutsideCardGroup => Table<OutsideCardGroupTable>();
    public static TriggerConditionTable? TriggerConditionTable => Table<TriggerConditionTable>();
    public static UnitTable? UnitTable => Table<UnitTable>();
    public static WordSearchConvertTable? WordSearchConvertTable => Table<WordSearchConvertTable>();

    // Story
    public static AlbumDateTable? AlbumDateTable => Table<AlbumDateTable>();
    public static CharacterStoryDataTable? CharacterStoryDataTable => Table<CharacterStoryDataTable>();
    public static MainStoryChapterDataTable? MainStoryChapterDataTable => Table<MainStoryChapterDataTable>();
    public static MainStoryDataTable? MainStoryDataTable => Table<MainStoryDataTable>();
    public static MainStoryRewardGroupTable? MainStoryRewardGroupTable => Table<MainStoryRewardGroupTable>();

    // My room
    public static FurnitureTable? FurnitureTable => Table<FurnitureTable>();
    public static MyRoomCharacterTable? MyRoomCharacterTable => Table<MyRoomCharacterTable>();
    public static MyRoomCoinExchangeTable? MyRoomCoinExchangeTable => Table<MyRoomCoinExchangeTable>();
    public static MyRoomShopTable? MyRoomShopTable => Table<MyRoomShopTable>();

    // Fight rules and looks
    public static FightBGTable? FightBgTable => Table<FightBGTable>();
    public static FightPowerAdjustmentTable? FightPowerAdjustmentTable => Table<FightPowerAdjustmentTable>();
    public static FightRuleTable? FightRuleTable => Table<FightRuleTable>();
    public static FightStartSetTable? FightStartSetTable => Table<FightStartSetTable>();
    public static PhaseAICorrectionGradeTable? PhaseAICorrectionGradeTable => Table<PhaseAICorrectionGradeTable>();
    public static PointCorrectionTable? PowerCorrectionTable => Table<PointCorrectionTable>();
    public static SleeveTable? SleeveTable => Table<SleeveTable>();

    // Decks and computer opponents
    public static BuildDifficultyTable? BuildDifficultyTable => Table<BuildDifficultyTable>();
    public static BuildTagTable? BuildTagTable => Table<BuildTagTable>();
    public static ChallengeTable? ChallengeTable => Table<ChallengeTable>();
    public static CharacterFightDeckTable? CharacterFightDeckTable => Table<CharacterFightDeckTable>();
    public static ConceptTagTable? ConceptTagTable => Table<ConceptTagTable>();
    public static CpuRankDataTable? CpuRankDataTable => Table<CpuRankDataTable>();
    public static CpuRankNameGroupTable? CpuRankNameGroupTable => Table<CpuRankNameGroupTable>();
    public static DeckItemTable? DeckItemTable => Table<DeckItemTable>();
    public static DeckRankFightCpuTable? DeckRankFightCpuTable => Table<DeckRankFightCpuTable>();
    public static DeckTable? DeckTable => Table<DeckTable>();
    public static DefaultDeckDataTable? DefaultDeckDataTable => Table<DefaultDeckDataTable>();
    public static PlayingTagTable? PlayingTagTable => Table<PlayingTagTable>();
    public static TrainingTable? TrainingTable => Table<TrainingTable>();

    // Crafting
    public static CraftTable? CraftTable => Table<CraftTable>();
    public static MaterialTable? MaterialTable => Table<MaterialTable>();
    public static MaterializeTable? MaterializeTable => Table<MaterializeTable>();
    public static RecipeDataTable? RecipeDataTable => Table<RecipeDataTable>();
    public static RecipeGroupDataTable? RecipeGroupDataTable => Table<RecipeGroupDataTable>();

    // Ranks, seasons, tournaments
    public static ExpTable? ExpTable => Table<ExpTable>();
    public static FightersGradeTable? FightersGradeTable => Table<FightersGradeTable>();
    public static LegendRewardGroupTable? LegendRewardGroupTable => Table<LegendRewardGroupTable>();
    public static LegendStageTable? LegendStageTable => Table<LegendStageTable>();
    public static PromotionPackTable? PromotionPackTable => Table<PromotionPackTable>();
    public static RankTable? RankTable => Table<RankTable>();
    public static RankingRewardGroupTable? RankingRewardGroupTable => Table<RankingRewardGroupTable>();
    public static SeasonRewardTable? SeasonRewardTable => Table<SeasonRewardTable>();
    public static SeasonTable? SeasonTable => Table<SeasonTable>();
    public static ShopTournamentFirstRewardGroupTable? ShopTournamentFirstRewardGroupTable => Table<ShopTournamentFirstRewardGroupTable>();
    public static ShopTournamentRewardGroupTable? ShopTournamentRewardGroupTable => Table<ShopTournamentRewardGroupTable>();
    public static ShopTournamentTable? ShopTournamentTable => Table<ShopTournamentTable>();
    public static ShpRewardGroupTable? ShpRewardGroupTable => Table<ShpRewardGroupTable>();
    public static ShpTable? ShpTable => Table<ShpTable>();

    // Missions, quests, login bonus
    public static DropItemTable? DropItemTable => Table<DropItemTable>();
    public static EventQuestGroupTable? EventQuestGroupTable => Table<EventQuestGroupTable>();
    public static EventQuestTable? EventQuestTable => Table<EventQuestTable>();
    public static LoginBonusDateTable? LoginBonusDateTable => Table<LoginBonusDateTable>();
    public static LoginBonusTable? LoginBonusTable => Table<LoginBonusTable>();
    public static MissionTable? MissionTable => Table<MissionTable>();
    public static QuestConditionTable? QuestConditionTable => Table<QuestConditionTable>();
    public static QuestItemTable? QuestItemTable => Table<QuestItemTable>();
    public static QuestTable? QuestTable => Table<QuestTable>();

    // Profile
    public static EmblemTable? EmblemTable => Table<EmblemTable>();
    public static OpenEmblemTable? OpenEmblemTable => Table<OpenEmblemTable>();
    public static TitleNameTable? TitleNameTable => Table<TitleNameTable>();
    public static TitleTagTable? TitleTagTable => Table<TitleTagTable>();

    // Talk
    public static LoginBonusTalkTable? LoginBonusTalkTable => Table<LoginBonusTalkTable>();
    public static LoginBonusTalkTextTable? LoginBonusTalkTextTable => Table<LoginBonusTalkTextTable>();
    public static StoryFightTalkTable? StoryFightTalkTable => Table<StoryFightTalkTable>();

    // Season event
    public static SeasonEventBossTable? SeasonEventBossTable => Table<SeasonEventBossTable>();
    public static SeasonEventDeckTable? SeasonEventDeckTable => Table<SeasonEventDeckTable>();
    public static SeasonEventDiceTable? SeasonEventDiceTable => Table<SeasonEventDiceTable>();
    public static SeasonEventFightTable? SeasonEventFightTable => Table<SeasonEventFightTable>();
    public static SeasonEventMapGroupTable? SeasonEventMapGroupTable => Table<SeasonEventMapGroupTable>();
    public static SeasonEventPrizeTable? SeasonEventPrizeTable => Table<SeasonEventPrizeTable>();
    public static SeasonEventRouletteGroupTable? SeasonEventRouletteGroupTable => Table<SeasonEventRouletteGroupTable>();
    public static SeasonEventRouletteTable? SeasonEventRouletteTable => Table<SeasonEventRouletteTable>();
    public static SeasonEventSpecialDiceTable? SeasonEventSpecialDiceTable => Table<SeasonEventSpecialDiceTable>();
    public static SeasonEventStoryTable? SeasonEventStoryTable => Table<SeasonEventStoryTable>();
    public static SeasonEventTable? SeasonEventTable => Table<SeasonEventTable>();

    // Clan event
    public static ClanEventBannerTable? ClanEventBannerTable => Table<ClanEventBannerTable>();
    public static ClanEventDropItemTable? ClanEventDropItemTable => Table<ClanEventDropItemTable>();
    public static ClanEventFightDeckTable? ClanEventFightDeckTable => Table<ClanEventFightDeckTable>();
    public static ClanEventGachaGroupTable? ClanEventGachaGroupTable => Table<ClanEventGachaGroupTable>();
    public static ClanEventLotteryGroupTable? ClanEventLotteryGroupTable => Table<ClanEventLotteryGroupTable>();
    public static ClanEventLotteryRewardGroupTable? ClanEventLotteryRewardGroupTable => Table<ClanEventLotteryRewardGroupTable>();
    public static ClanEventStoryLevelTable? ClanEventStoryLevelTable => Table<ClanEventStoryLevelTable>();
    public static ClanEventStoryTable? ClanEventStoryTable => Table<ClanEventStoryTable>();
    public static ClanEventTable? ClanEventTable => Table<ClanEventTable>();

    // Elemental event
    public static ElementalEventFightTable? ElementalEventFightTable => Table<ElementalEventFightTable>();
    public static ElementalEventStoryTable? ElementalEventStoryTable => Table<ElementalEventStoryTable>();
    public static ElementalEventTable? ElementalEventTable => Table<ElementalEventTable>();

    // Packs
    public static GachaCostTable? GachaCostTable => Table<GachaCostTable>();
    public static GachaDataGroupTable? GachaDataGroupTable => Table<GachaDataGroupTable>();
    public static GachaMovieGroupTable? GachaMovieGroupTable => Table<GachaMovieGroupTable>();
    public static GachaTable? GachaTable => Table<GachaTable>();
    public static LotteryGroupTable? LotteryGroupTable => Table<LotteryGroupTable>();
    public static LotteryRarityGroupTable? LotteryRarityGroupTable => Table<LotteryRarityGroupTable>();
    public static LotteryRewardGroupTable? LotteryRewardGroupTable => Table<LotteryRewardGroupTable>();
    public static PackTable? PackTable => Table<PackTable>();
    public static PackTicketExchangeTable? PackTicketExchangeTable => Table<PackTicketExchangeTable>();

    // Shop, exchange, items
    public static BannerTable? BannerTable => Table<BannerTable>();
    public static CategoryIconTable? CategoryIconTable => Table<CategoryIconTable>();
    public static CurrencyTable? CurrencyTable => Table<CurrencyTable>();
    public static ExchangeBannerTable? ExchangeBannerTable => Table<ExchangeBannerTable>();
    public static GemShopTable? GemShopTable => Table<GemShopTable>();
    public static ItemGroupTable? ItemGroupTable => Table<ItemGroupTable>();
    public static ItemTable? ItemTable => Table<ItemTable>();
    public static PrizeExchangeTable? PrizeExchangeTable => Table<PrizeExchangeTable>();
    public static PrizeGroupTable? PrizeGroupTable => Table<PrizeGroupTable>();
    public static PurchaseGroupTable? PurchaseGroupTable => Table<PurchaseGroupTable>();
    public static RecoverCharacterFightLimitGemTable? RecoverCharacterFightLimitGemTable => Table<RecoverCharacterFightLimitGemTable>();
    public static RecoverStaminaGemTable? RecoverStaminaGemTable => Table<RecoverStaminaGemTable>();
    public static RecoverStaminaTable? RecoverStaminaTable => Table<RecoverStaminaTable>();
    public static SupplyShopItemGroupTable? SupplyShopItemGroupTable => Table<SupplyShopItemGroupTable>();
    public static SupplyShopTable? SupplyShopTable => Table<SupplyShopTable>();

    // Voices, emotes, home characters, cameras
    public static BondsLevelDataTable? BondsLevelDataTable => Table<BondsLevelDataTable>();
    public static CameraAngleTable? CameraAngleTable => Table<CameraAngleTable>();
    public static EmojiCodesTable? EmojiCodesTable => Table<EmojiCodesTable>();
    public static EmoteListTable? EmoteListTable => Table<EmoteListTable>();
    public static FightVoiceBaseNamesTable? FightVoiceBaseNamesTable => Table<FightVoiceBaseNamesTable>();
    public static FightVoiceVariationsTable? FightVoiceVariationsTable => Table<FightVoiceVariationsTable>();
    public static HomeSkinTable? HomeSkinTable => Table<HomeSkinTable>();
    public static Puppet2DMotionTable? Puppet2DMotionTable => Table<Puppet2DMotionTable>();
    public static RideVoiceTable? RideVoiceTable => Table<RideVoiceTable>();
}
