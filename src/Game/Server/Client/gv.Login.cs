using Nexa;

namespace Server.Common;

/// <summary>A login brings the player's whole state.</summary>
public sealed partial class gv
{
    public void setMyData(LoginResponse.UserDataParam row)
    {
        if (My != null && (My.Id, My.FriendId) != (row.UserId, row.FriendId)) ForgetPlayer();
        My ??= new();
        My.Id = row.UserId;
        My.FriendId = row.FriendId;
        My.Name = row.Name;
        My.PaidGem = row.PaidGem;
        My.FreeGem = row.FreeGem;
        My.Coin = row.Coin;
        My.EventCoin = row.EventCoin;
        My.Shp = row.Shp;
        My.Stamina = row.Stamina;
        My.MaxStamina = row.MaxStamina;
        My.LastRecoveredTime = row.LastRecoveredTime;
        My.TutorialStep = row.TutorialStep;
        My.Rank = row.Rank;
        My.RankPoint = row.RankPoint;
        My.RankStreaks = row.RankStreaks;
        My.RankRecentResults = row.RankRecentResults;
        My.RankFightCount = row.RankFightCount;
        My.RankUpFight = row.RankUpFight;
        My.Title = row.Title;
        My.Emblem = row.Emblem;
        My.Comment = row.Comment;
        My.Fg = row.Fg;
        My.BirthYYYYMM = row.BirthYYYYMM;
        My.PostCount = row.PostCount;
        My.RecoverStaminaCount = row.RecoverStaminaCount;
        My.NowShopTournamentId = row.ShopTournamentId;
        My.HomeSkinId = row.HomeSkinId;
        // The next visit to the home screen updates these.
        My.GoodCount = 0;
        My.AchievedCountQuest = 0;
        My.EmblemCount = 0;
        My.IsActiveDailyPass = false;
        My.DailyPassLimitDate = DateTime.UnixEpoch;
    }

    public void setUserEmblemList(LoginResponse.UserEmblemListParam[] rows) =>
        UserEmblemList = Refill(UserEmblemList, rows, row => new UserEmblem { EmblemId = row.EmblemId });
    public void setUserTitleList(LoginResponse.UserTitleListParam[] rows) =>
        UserTitleList = Refill(UserTitleList, rows, row => new UserTitle { TitleId = row.TitleId });
    public void setUserCardList(LoginResponse.UserCardListParam[] rows) =>
        UserCardList = Refill(UserCardList, rows, row => new UserCard { CardId = row.CardId, Count = (int)row.Count });
    public void setUserItemList(LoginResponse.UserItemListParam[] rows) =>
        UserItemList = Refill(UserItemList, rows, row => new UserItem { ItemId = row.ItemId, Count = (int)row.Count });
    public void setUserMaterialList(LoginResponse.UserMaterialListParam[] rows) =>
        UserMaterialList = Refill(UserMaterialList, rows, row => new UserMaterial { MaterialId = row.MaterialId, Count = row.Count });
    public void setUserPackList(LoginResponse.UserPackListParam[] rows) =>
        UserPackList = Refill(UserPackList, rows, row => new UserPack { PackId = row.PackId, Count = (int)row.Count });
    public void setUserSleeveList(LoginResponse.UserSleeveListParam[] rows) =>
        UserSleeveList = Refill(UserSleeveList, rows, row => new UserSleeve { SleeveId = row.SleeveId });
    public void setUserFightBGList(LoginResponse.UserFightBGListParam[] rows) =>
        UserFightBGList = Refill(UserFightBGList, rows, row => new UserFightBG { FightBGId = row.FightBGId });
    public void setUserFightSkinList(LoginResponse.UserFightSkinListParam[] rows) =>
        UserFightSkinList = Refill(UserFightSkinList, rows, row => new UserFightSkin { FightSkinId = row.FightSkinId });
    public void setUserHomeSkinList(LoginResponse.UserHomeSkinListParam[] rows) =>
        UserHomeSkinList = Refill(UserHomeSkinList, rows, row => new UserHomeSkin { HomeSkinId = row.HomeSkinId });
    public void setUserMyRoomCharacterList(LoginResponse.UserMyRoomCharacterListParam[] rows) =>
        UserMyRoomCharacterList = Refill(UserMyRoomCharacterList, rows, row => new UserMyRoomCharacter { MyRoomCharacterId = row.MyRoomCharacterId });
    public void setUserFurnitureList(LoginResponse.UserFurnitureListParam[] rows) =>
        UserFurnitureList = Refill(UserFurnitureList, rows, row => new UserFurniture { FurnitureId = row.FurnitureId, Count = (int)row.Count });

    /// <summary>Another player has logged in: whatever a login doesn't contain would still be the previous player's.</summary>
    private void ForgetPlayer()
    {
        RecipeList?.Clear();
        // An empty list would mean that the player has pinned up nothing.
        MyRecipeList = null;
        UserQuestList?.Clear();
        FriendList?.Clear();
        FriendRequestList?.Clear();
        FriendRequestCount = 0;
        InviteRoomFightList?.Clear();
        LinkSNSInfoList?.Clear();
        UserCharacterFightList.Clear();
        CharacterLotteryList.Clear();
        My!.AchievedCountMission = My.UnreadInformationCount = 0;
    }
}
