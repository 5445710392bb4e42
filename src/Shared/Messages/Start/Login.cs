using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Internal_Server_Error, Invalid_Argument, Session_Timeout, Sharding_Key_Out_Of_Range, Authentication_Failed)]
[RefusesSilently(Maintenance, Account_Lock, Need_Application_Update)]
public sealed record LoginRequest(string? Uuid, int Platform, string? AdsId) : HttpRequest<LoginResponse>;

public sealed class LoginResponse : SuccessResponse
{
    public UserDataParam? UserData { get; set; }
    public int PresentCount { get; set; }
    public int InformationCount { get; set; }
    public UserStoriesListParam[] UserStoriesList { get; set; }
    public UserDeckListParam[] UserDeckList { get; set; }
    public UserEmblemListParam[] UserEmblemList { get; set; }
    public UserTitleListParam[] UserTitleList { get; set; }
    public UserCardListParam[] UserCardList { get; set; }
    public UserItemListParam[] UserItemList { get; set; }
    public UserMaterialListParam[] UserMaterialList { get; set; }
    public UserFightBGListParam[] UserFightBGList { get; set; }
    public UserFightSkinListParam[] UserFightSkinList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    public UserPackListParam[] UserPackList { get; set; }
    public UserSleeveListParam[] UserSleeveList { get; set; }
    public UserFurnitureListParam[] UserFurnitureList { get; set; }
    public UserMyRoomCharacterListParam[] UserMyRoomCharacterList { get; set; }
    public UserLoginBonusListParam[] UserLoginBonusList { get; set; }
    public long[] ReleaseClanId { get; set; }
    public long[] ReleaseFsId { get; set; }
    public UserHomeSkinListParam[] UserHomeSkinList { get; set; }

    public sealed class UserDataParam : KeptRow
    {
        public long UserId { get => Get<long>(); init => Put(value); }
        public string Name { get => Get<string>(); init => Put(value); }
        public long PaidGem { get => Get<long>(); init => Put(value); }
        public long FreeGem { get => Get<long>(); init => Put(value); }
        public long Coin { get => Get<long>(); init => Put(value); }
        public long Shp { get => Get<long>(); init => Put(value); }
        public int Stamina { get => Get<int>(); init => Put(value); }
        public int MaxStamina { get => Get<int>(); init => Put(value); }
        /// <summary>One bit per finished step.</summary>
        public long TutorialStep { get => Get<long>(); init => Put(value); }
        public int Rank { get => Get<int>(); init => Put(value); }
        public long RankPoint { get => Get<long>(); init => Put(value); }
        public int RankStreaks { get => Get<int>(); init => Put(value); }
        /// <summary>Wins among the last five ranked fights.</summary>
        public int RankRecentResults { get => Get<int>(); init => Put(value); }
        public int RankFightCount { get => Get<int>(); init => Put(value); }
        public int RankUpFight { get => Get<int>(); init => Put(value); }
        public long Title { get => Get<long>(); init => Put(value); }
        public long Emblem { get => Get<long>(); init => Put(value); }
        public string Comment { get => Get<string>(); init => Put(value); }
        public int Fg { get => Get<int>(); init => Put(value); }
        public int BirthYYYYMM { get => Get<int>(); init => Put(value); }
        public int PostCount { get => Get<int>(); init => Put(value); }
        /// <summary>The number by which others find the player.</summary>
        public long FriendId { get => Get<long>(); init => Put(value); }
        public int RecoverStaminaCount { get => Get<int>(); init => Put(value); }
        public DateTime LastRecoveredTime { get => Get<DateTime>(); init => Put(value); }
        public long EventCoin { get => Get<long>(); init => Put(value); }
        public long ShopTournamentId { get => Get<long>(); init => Put(value); }
        public long HomeSkinId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserStoriesListParam : StoryRow;
    public sealed class UserDeckListParam : DeckRow;

    public sealed class UserEmblemListParam : KeptRow
    {
        public long EmblemId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserTitleListParam : KeptRow
    {
        public long TitleId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserCardListParam : KeptRow
    {
        public long CardId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserItemListParam : KeptRow
    {
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
        public long TotalGetCount { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserMaterialListParam : KeptRow
    {
        public long MaterialId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserFightBGListParam : KeptRow
    {
        public long FightBGId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserFightSkinListParam : KeptRow
    {
        public long FightSkinId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserClanInfoListParam : ClanInfoRow;

    public sealed class UserPackListParam : KeptRow
    {
        public long PackId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserSleeveListParam : KeptRow
    {
        public long SleeveId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserFurnitureListParam : KeptRow
    {
        public long FurnitureId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserMyRoomCharacterListParam : KeptRow
    {
        public long MyRoomCharacterId { get => Get<long>(); init => Put(value); }
    }

    public sealed class UserLoginBonusListParam : LoginBonusRow;

    public sealed class UserHomeSkinListParam : KeptRow
    {
        public long HomeSkinId { get => Get<long>(); init => Put(value); }
    }
}
