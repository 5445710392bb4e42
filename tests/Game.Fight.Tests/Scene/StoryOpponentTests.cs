using Client.Scenes.Adventure;
using Server.Common;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Who sits at the table in the story's fights: some opponents borrow another fighter's deck, and no character is in two places.</summary>
public class StoryOpponentTests
{
    private const long Pell = 620010101, Ilo = 620010201, Wren = 620010301, Bram = 620020201, Sable = 620020801, IloInTheRain = 620010202;

    [Theory]
    [InlineData(1, 1, Ilo, Pell)] // is diving
    [InlineData(1, 1, IloInTheRain, Pell)]
    [InlineData(1, 1, Bram, Pell)] // is the opponent
    [InlineData(1, 1, Wren, Wren)] // isn't in this story
    [InlineData(1, 2, Ilo, Pell)] // is standing in for a step
    [InlineData(1, 2, Pell, Pell)]
    [InlineData(1, 4, Wren, Pell)] // has left
    [InlineData(1, 4, Ilo, Ilo)] // is there
    [InlineData(2, 1, Wren, Pell)] // arrives with the post
    [InlineData(2, 4, Sable, Pell)] // can't look
    [InlineData(3, 1, Wren, Ilo)] // leaves through the gap
    [InlineData(3, 4, Ilo, Ilo)] // arrives later, at another place
    public void Nobody_is_at_the_table_and_elsewhere_at_once(int chapter, int episode, long fighter, long seen)
    {
        Begin(new() { DeckId = 1, CardId = [], Trigger = [], FightSkinId = fighter });
        ModelAdventure.SetStoryData(new MainStoryData { Series = 1, Chapter = chapter, Episode = episode, Difficulity = 1, SelectDeckId = 1 });
        Assert.Equal(seen, ModelAdventure.CreateMainFightSettingData().P1!.SkinId);
    }

    [Fact]
    public void The_enemy_in_the_way_also_sits_at_the_table()
    {
        Begin(new() { DeckId = 1, CardId = [], Trigger = [] });
        foreach (var row in GameData.MainStoryDataTable!.Records.Where(row => row.DeckGroupId.Any(deck => deck != 0)))
        {
            ModelAdventure.SetStoryData(new MainStoryData { Series = row.Series, Chapter = row.Chapter, Episode = row.Episode, Difficulity = row.Difficulity });
            var enemy = ModelAdventure.CreateMainFightSettingData().P2!;
            Assert.Equal((GameData.CharacterIdToFightSkinId(row.EmCharId), GameData.CharacterIdToCharacterName(row.EmCharId)), (enemy.SkinId, enemy.UserName));
        }
    }

    private static void Begin(gv.UserDeck deck)
    {
        LabFight.Begin();
        LabContent.Load();
        new SceneObject("player").Add<gv>().UserDeckList = [deck];
    }
}
