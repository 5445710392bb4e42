namespace Sixfold.LocalServer.Api;

/// <summary>How a machine gets its id and its player logs in.</summary>
internal static class Start
{
    /// <summary>The date of the terms of service. A later one makes everybody agree again.</summary>
    private static readonly DateTime TermsOf = new(2026, 1, 1);

    public static GetDomainResponse GetDomain(Call c, int Platform) => new() { ServerDomain = c.Server.Settings.Address + "/api" };

    /// <summary>Gives a machine its id. Nothing is stored: the first login opens the account.</summary>
    public static GetUniqueIdResponse GetUniqueId(Call c) => new() { Uuid = GameServer.NewSecret() };

    public static LaunchResponse Launch(Call c, string Uuid, int Platform)
    {
        var fight = c.Account == 0 ? null : c.Doc<FightBook>().Open;
        return new()
        {
            AssetVersionAtBoot = c.Server.AssetVersion,
            UpdateTermsOfServiceDate = TermsOf,
            FightSessionId = fight?.Session ?? "",
            IsFightLost = fight?.IsLost == true,
        };
    }

    public static LoginResponse Login(Call c, string Uuid, int Platform, string AdsId)
    {
        if (Uuid.Length != 32 || !Uuid.All(char.IsAsciiHexDigit)) throw c.Refuse(ErrorCode.Authentication_Failed);
        if (c.Account == 0)
        {
            if (c.MayBegin?.Invoke() == false) throw c.Refuse(ErrorCode.Maintenance);
            c.Register(Uuid);
            NewPlayer.Fill(c);
        }

        MyRooms.MoveIn(c);
        c.Enter();
        Visits.Begin(c);
        var bonuses = LoginBonuses.Take<LoginResponse.UserLoginBonusListParam>(c);
        var (clans, cards) = Progress.CatchUp(c);
        Progress.BringDecks(c);
        var state = State(c);
        c.Season<SeasonSeen>().Taken = 0;
        (state.UserLoginBonusList, state.ReleaseClanId, state.ReleaseFsId) = (bonuses, clans, cards);
        return state;
    }

    public static CheckBeforeTransitionHomeResponse CheckBeforeTransitionHome(Call c, string Uuid, int Platform) => new();

    /// <summary>The player's whole state.</summary>
    private static LoginResponse State(Call c) => new()
    {
        UserData = new()
        {
            UserId = c.Account,
            FriendId = c.FriendId,
            Name = c.Player.Name,
            Comment = c.Player.Comment,
            Title = c.Player.Title,
            Emblem = c.Player.Emblem,
            PaidGem = c.Owned(c.Currency(ItemType.GemPaid)),
            FreeGem = c.Owned(c.Currency(ItemType.GemFree)),
            Coin = c.Owned(c.Currency(ItemType.Coin)),
            Shp = c.Owned(c.Currency(ItemType.Shp)),
            EventCoin = c.Owned(c.Currency(ItemType.EventCoin)),
        },
        UserStoriesList = [.. c.Doc<Stories>().Rows<LoginResponse.UserStoriesListParam>()],
        UserDeckList = [.. c.Doc<Decks>().All.Select(deck => deck.Row<LoginResponse.UserDeckListParam>())],
        UserClanInfoList = [.. c.AllClans.Select(clan => clan.As<LoginResponse.UserClanInfoListParam>())],
        UserCardList = [.. c.OwnedOf(ItemType.Card, ItemType.SpCard).Select(o => new LoginResponse.UserCardListParam { CardId = o.Id, Count = o.Count })],
        UserItemList = [.. c.OwnedOf(ItemType.Item)
            .Select(o => new LoginResponse.UserItemListParam { ItemId = o.Id, Count = o.Count, TotalGetCount = o.Total })],
        UserMaterialList = [.. c.OwnedOf(ItemType.Material).Select(o => new LoginResponse.UserMaterialListParam { MaterialId = o.Id, Count = o.Count })],
        UserPackList = [.. c.OwnedOf(ItemType.Pack).Select(o => new LoginResponse.UserPackListParam { PackId = o.Id, Count = o.Count })],
        UserFurnitureList = [.. c.OwnedOf(ItemType.Furniture).Select(o => new LoginResponse.UserFurnitureListParam { FurnitureId = o.Id, Count = o.Count })],
        UserEmblemList = [.. c.OwnedOf(ItemType.Emblem).Select(o => new LoginResponse.UserEmblemListParam { EmblemId = o.Id })],
        UserTitleList = [.. c.OwnedOf(ItemType.Title).Select(o => new LoginResponse.UserTitleListParam { TitleId = o.Id })],
        UserFightBGList = [.. c.OwnedOf(ItemType.FightBg).Select(o => new LoginResponse.UserFightBGListParam { FightBGId = o.Id })],
        UserFightSkinList = [.. c.OwnedOf(ItemType.FightSkin).Select(o => new LoginResponse.UserFightSkinListParam { FightSkinId = o.Id })],
        UserSleeveList = [.. c.OwnedOf(ItemType.Sleeve).Select(o => new LoginResponse.UserSleeveListParam { SleeveId = o.Id })],
        UserHomeSkinList = [.. c.OwnedOf(ItemType.HomeSkin).Select(o => new LoginResponse.UserHomeSkinListParam { HomeSkinId = o.Id })],
        UserMyRoomCharacterList = [.. c.OwnedOf(ItemType.MyRoomCharacter)
            .Select(o => new LoginResponse.UserMyRoomCharacterListParam { MyRoomCharacterId = o.Id })],
    };
}
