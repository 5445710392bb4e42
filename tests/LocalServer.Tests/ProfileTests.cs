namespace Sixfold.LocalServer.Tests;

public class ProfileTests
{
    [Theory]
    [InlineData(3, "Moss", "Moss", 0)]
    [InlineData(3, "  Moss ", "Moss", 0)]
    [InlineData(3, "", "Juniper", 0)]
    [InlineData(3, "A name of seventeen", "Juniper", 0)]
    [InlineData(3, "Moss\nand more", "Juniper", 0)]
    [InlineData(3, "Moss\u200b", "Juniper", 0)]
    [InlineData(3, "StupidFace", null, 56)]
    [InlineData(4, "One more?", "One more?", 0)]
    [InlineData(4, "", "", 0)]
    [InlineData(4, "Fifteen letters\nand as many yet", "Fifteen letters\nand as many yet", 0)]
    [InlineData(4, "Fifteen letters\nand one more yet", "", 0)]
    public void Names_and_comments_are_looked_at_again(int kind, string wish, string? kept, int code)
    {
        using var player = new Caller();
        var answer = player.Ask<ChangeStringResponse>(("ConfigKind", kind), ("ConfigString", wish));
        Assert.Equal((code, kept), ((int)answer.ResultCode, answer.ConfigString));
        if (kind == 3) Assert.Equal(kept ?? "Juniper", player.Login().UserData!.Name);
    }

    [Fact]
    public void Only_what_is_owned_can_be_worn()
    {
        using var player = new Caller("3400000002");
        var worn = player.Login().UserData!;
        var answer = player.Ask<ChangeConfigResponse>(("ConfigKind", new[] { 1, 2 }), ("ConfigValue", new[] { 3400000002, 801110101101 }));
        Assert.Equal([3400000002, worn.Emblem], answer.ConfigValue);
        Assert.Equal(worn.HomeSkinId, player.Ask<ChangeHomeSkinResponse>(("HomeSkinId", 3400000002)).HomeSkinId);
    }

    [Fact]
    public void Decks_come_and_go_whole()
    {
        using var player = new Caller();
        var made = Save(player, 0, "Mine", [3, 2, 3], [1, 0, 1]).UserDeck!;
        Assert.Equal((4, "Mine", "3,3,2", "1,1,0"), (made.DeckId, made.DeckName, string.Join(',', made.CardId), string.Join(',', made.Trigger)));
        Assert.Equal(ErrorCode.Limit_Over_Deck_Card_Count, Save(player, 4, "Too many", new long[51], new long[51]).ResultCode);
        var deleted = Save(player, 4, "", [], [], isDelete: true);
        Assert.Equal((true, 4, "Mine"), (deleted.IsDelete, deleted.UserDeck!.DeckId, deleted.UserDeck.DeckName));
        Assert.Equal(5, Save(player, 0, "Another", [], []).UserDeck!.DeckId);
    }

    /// <summary>Every call that looks at the decks reads them all, and everybody else waits.</summary>
    [Fact]
    public void A_modified_client_cannot_save_decks_without_end()
    {
        using var player = new Caller($"decks {PlayerLimits.Decks}");
        Assert.Equal(ErrorCode.Limit_Over_Deck_Count, Save(player, 0, "One more", [], []).ResultCode);
        Assert.Equal("Changed", Save(player, 1, "Changed", [], []).UserDeck!.DeckName);
    }

    [Fact]
    public void A_deck_saved_before_its_quest_came_counts()
    {
        using var player = new Caller("grade 1");
        Save(player, 0, "Mine", [3], [1]);
        player.Do(c => Progress.Rise(c, 2));
        Assert.Single(player.Ask<GetQuestListResponse>().UserQuestList, quest => quest is { QuestId: 103, Count: 1, IsClear: true });
    }

    [Fact]
    public void A_decks_code_hands_a_copy_to_others_for_a_week()
    {
        using var player = new Caller();
        var code = player.Ask<CreateDeckCodeResponse>(("DeckId", 1)).DeckCode!;
        Assert.All(code, digit => Assert.True(char.IsAsciiDigit(digit)));
        Save(player, 1, "Changed later", [], []);
        player.Uuid = "fedcba9876543210fedcba9876543210";
        player.Login();
        Assert.Equal("First Lights", player.Ask<InputDeckCodeResponse>(("DeckCode", code)).UserDeck!.DeckName);
        player.Now = player.Now.AddDays(8);
        Assert.Equal(ErrorCode.Not_Found_Deck_Code, player.Ask<InputDeckCodeResponse>(("DeckCode", code)).ResultCode);
    }

    private static UpdateDeckResponse Save(Caller player, long id, string name, long[] cards, long[] triggers, bool isDelete = false) => player.Ask<UpdateDeckResponse>(
        ("DeckId", id), ("DeckName", name), ("FightBGId", 600100001), ("SleeveId", 610100001), ("FightSkinId", 620010101), ("ClanId", 11), ("FsCardId", 1),
        ("CardId", cards), ("Trigger", triggers), ("IsDelete", isDelete), ("RecipeId", 0), ("SampleRecipeId", 0));
}
