namespace Server.Common;

/// <summary>
/// What the client knows about the player from the server. Everything is missing before the login.
/// Lists stay the same objects even when their content is replaced: screens hold on to them.
/// </summary>
public sealed partial class gv : Singleton<gv>
{
    public const int Rank_Legend_Id = 17;
    private const int Card_Possession_Count_Max = 4;

    private long _displayShp = -1;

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
    public int TrainingCountNotCleared { get; private set; }
    public int ChallengeCountNotCleared { get; private set; }

    /// <summary>The season points shown on screens: they lag behind until a result has been presented.</summary>
    public long DisplayShp
    {
        get
        {
            if (_displayShp < 0) ModifyDisplayShp();
            return _displayShp;
        }
    }

    public void ModifyDisplayShp() => _displayShp = My?.Shp ?? -1;
    public void setTrainingCountNotCleared(int count) => TrainingCountNotCleared = count;
    public void setChallengeCountNotCleared(int count) => ChallengeCountNotCleared = count;

    protected override void OnCreate() => Persist();

    private static List<T> Refill<TRow, T>(List<T>? list, TRow[] rows, Func<TRow, T> make)
    {
        list ??= [];
        list.Clear();
        list.AddRange(rows.Select(make));
        return list;
    }
}
