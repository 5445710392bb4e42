using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Adventure;

/// <summary>The fight in the middle of an episode.</summary>
public sealed partial class ModelAdventure
{
    public static SettingData CreateMainFightSettingData()
    {
        var story = MainStoryData!;
        var settings = new SettingData { FightType = FightType.Story, IsSinglePlayer = true, FightId = story.StoryId, Missions = story.GetMissions() };
        var deck = Chance.Decide.Pick(story.EnemyDeckIds);
        settings.AutoMode = GameData.AutoMode;
        settings.P1 = Player(story);
        settings.P2 = Enemy(settings.P1!, story, deck);
        settings.PreemptiveUserId = story.PreemptiveType switch
        {
            1 => settings.P1!.UserId,
            2 => settings.P2!.UserId,
            _ => settings.PreemptiveUserId,
        };
        settings.SetRule(story.FightRule, story.PowerAdjust);
        settings.MulliganMode = story.MulliganMode;
        return settings;
    }

    private static SettingData.Player Player(MainStoryData story)
    {
        var player = new SettingData.Player
        {
            RandSeed = SettingData.Player.NewSeed(),
            UserName = "Player",
            UserId = Clock.Now.Ticks,
            IsCpu = false,
            ShouldShowHand = true,
            Comment = "Hello!",
            ShouldShuffle = story.ShouldShuffleP1,
        };
        if (story.IsFixedDeck)
        {
            player.Setup(story.FixedDeckId, false);
            return player;
        }

        player.Setup(gv.GetDeckAtDeckId(story.SelectDeckId)!);
        // Nobody can be in two places: another fighter takes the character's seat.
        if (GameData.FightSkinIdToCharacterRecord(player.SkinId) is { } who && story.IsTaken(who.IndividualId)) player.SkinId = story.OverrideFightSkinId;
        return player;
    }

    private static SettingData.Player Enemy(SettingData.Player player, MainStoryData story, long deck)
    {
        var enemy = SettingData.Player.FromBytes(player.ToBytes());
        (enemy.RandSeed, enemy.UserName, enemy.UserId, enemy.Comment) = (SettingData.Player.NewSeed(), "CPU", player.UserId + 1, player.Comment + "(Clone)");
        (enemy.IsCpu, enemy.SleeveId, enemy.ShouldShuffle, enemy.ShouldShowHand) = (true, 0, story.ShouldShuffleP2, false);
        enemy.Setup(deck, true);
        // Some fighters borrow a deck, but each of them shows their own face.
        var who = story.MainStoryDataRecord?.EmCharId ?? 0;
        if (GameData.CharacterIdToFightSkinId(who) is var own and > 0) (enemy.SkinId, enemy.UserName) = (own, GameData.CharacterIdToCharacterName(who));
        return enemy;
    }
}
