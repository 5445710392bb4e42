namespace Server.Common;

/// <summary>What the client knows of the player from the server. Everything is absent before the login.</summary>
public sealed partial class gv : Singleton<gv>
{
    public const int Rank_Legend_Id = 17;

    public string? SessionId { get; set; }
    public string? FightSessionId { get; set; }
    public long SeasonId { get; set; }
    public UserData? My { get; internal set; }

    public List<UserStory>? UserStoriesList { get; internal set; }
    public List<UserDeck>? UserDeckList { get; internal set; }
    public List<UserEmblem>? UserEmblemList { get; internal set; }
    public List<UserTitle>? UserTitleList { get; internal set; }
    public List<UserCard>? UserCardList { get; internal set; }
    public List<UserItem>? UserItemList { get; internal set; }
    public List<UserMaterial>? UserMaterialList { get; internal set; }
    public List<UserPack>? UserPackList { get; internal set; }
    public List<UserSleeve>? UserSleeveList { get; internal set; }
    public List<UserFightBG>? UserFightBGList { get; internal set; }
    public List<UserFightSkin>? UserFightSkinList { get; internal set; }
    public List<UserHomeSkin>? UserHomeSkinList { get; internal set; }
    public List<UserMyRoomCharacter>? UserMyRoomCharacterList { get; internal set; }
    public List<UserFurniture>? UserFurnitureList { get; internal set; }
    public List<UserClanInfo>? UserClanInfoList { get; internal set; }
    public List<Recipe>? RecipeList { get; internal set; }
    public List<Recipe>? MyRecipeList { get; internal set; }
    public List<UserQuest>? UserQuestList { get; internal set; }
}
