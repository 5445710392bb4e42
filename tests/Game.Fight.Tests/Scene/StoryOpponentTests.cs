using Client.DataModel;
using Client.Scenes.Adventure;
using Server.Common;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Some opponents of the story borrow another fighter's deck.</summary>
public class StoryOpponentTests
{
    [Fact]
    public void Whoever_steps_in_the_way_also_sits_at_the_table()
    {
        LabFight.Begin();
        LabContent.Load();
        new SceneObject("player").Add<gv>().UserDeckList = [new() { DeckId = 1, CardId = [], Trigger = [] }];
        foreach (var row in GameData.MainStoryDataTable!.Records.Where(row => row.DeckGroupId.Any(deck => deck != 0)))
        {
            ModelAdventure.SetStoryData(new MainStoryData { Series = row.Series, Chapter = row.Chapter, Episode = row.Episode, Difficulity = row.Difficulity });
            var enemy = ModelAdventure.CreateMainFightSettingData().P2!;
            Assert.Equal((GameData.CharacterIdToFightSkinId(row.EmCharId), GameData.CharacterIdToCharacterName(row.EmCharId)), (enemy.SkinId, enemy.UserName));
        }
    }
}
