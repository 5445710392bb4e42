using Client.Scenes.Menus;
using Client.Scenes.Parcels;

namespace Client.DataModel;

/// <summary>Where a quest's jump button leads.</summary>
public sealed partial class GameData
{
    private static readonly Dictionary<QuestJumpId, Func<MenuTransitionData>> QuestJumps = new()
    {
        [QuestJumpId.FigthSelect] = () => With(new FightTopParcel((ShopTournamentParcel?)null)),
        [QuestJumpId.FriendMenuDialog] = () => With(new FriendParcel()),
        [QuestJumpId.StoryTop] = () => new(MenuScenes.Story, null),
        [QuestJumpId.FightTop] = () => With(new FightTopParcel((ShopTournamentParcel?)null)),
        [QuestJumpId.CharacterFightTop] = () => With(new CharacterFightParcel()),
        [QuestJumpId.Training] = () => With(new TrainingParcel()),
        [QuestJumpId.Challenge] = () => With(new ChallengeParcel()),
        [QuestJumpId.RankFight] = () => With(new FightTopParcel(new RankFightParcel())),
        [QuestJumpId.DeckCustomSelect] = () => new(MenuScenes.CardMenu, new(new DeckSelectParcel(DeckMode.Construction))),
        [QuestJumpId.DeckView] = () => With(new CardListParcel { ShowsAll = true }),
        [QuestJumpId.DeckBoard] = () => With(new DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode.User, false)),
        [QuestJumpId.MyRoomTop] = () => With(new MyRoomParcel()),
        [QuestJumpId.RoomShopDialog] = () => With(new MyRoomParcel(LayerMyRoomTop.ButtonId.Shop)),
        [QuestJumpId.PackTop] = () => new(MenuScenes.OpenPack, null),
        [QuestJumpId.ProfileTop] = () => With(new ProfileParcel()),
        [QuestJumpId.ShpReward] = () => With(new ShpRewardParcel()),
        [QuestJumpId.SeasonEventTop] = () => new(MenuScenes.SeasonEvent, null),
        [QuestJumpId.ClanEventTop] = () => new(MenuScenes.ClanEvent, null),
        [QuestJumpId.ElementalEventTop] = () => new(MenuScenes.ElementalEvent, null),
    };

    public static MenuTransitionData? QuestJumpIdToMenuTransitionData(int questJumpId) => QuestJumps.GetValueOrDefault((QuestJumpId)questJumpId)?.Invoke();

    private static MenuTransitionData With(object contents) => new(new Parcel(contents));
}
