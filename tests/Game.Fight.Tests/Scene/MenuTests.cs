using Plinth.AssetBundles;
using Sixfold.Tests.Fight.Board;

namespace Sixfold.Tests.Fight;

public class MenuTests
{
    /// <summary>Giving up needs a confirmation, and is impossible once the fight has ended. The menu leaves the board as it was.</summary>
    [Theory]
    [InlineData("tap Fight_Menu/Resume", false, false)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/0 shows / wait 0.5 / tap dialog/0 / wait 1 / tap Fight_Menu/Resume", false, false)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/1 shows / wait 0.5 / tap dialog/1", false, true)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/1 shows / wait 0.5", true, false)]
    [InlineData("tap Fight_Menu/GiveUp / until dialog/1 shows / wait 0.5 / tap dialog/1", true, false)]
    [InlineData("tap Fight_Menu/Log / wait 0.5", true, false)]
    [InlineData("tap Fight_Menu/Log", true, false)]
    public void The_menu_closes(string touches, bool fightEnds, bool givesUp)
    {
        var board = WithMenu();
        var model = board.Model;
        model.SetMenuEnable(true);
        board.Stage.Play($"until Fight_Menu/Log usable\nwait 0.5\n{touches.Replace(" / ", "\n", StringComparison.Ordinal)}");
        if (fightEnds) model.Context.SetJudgement(1, JudgeReason.MaxDamage);
        board.Stage.Play("wait 1.5");
        Assert.Equal((false, givesUp), (model.MenuEnabled, board.P1.GiveUpRequested));
        Assert.Equal((true, true), (model.MainCamera!.Object.Active, model.UICamera!.Object.Active));
    }

    [Theory]
    [InlineData("tap Fight_Menu/Resume")]
    [InlineData("tap Fight_Menu/Log / wait 0.5 / tap Fight_Menu/Info / wait 0.3 / tap Fight_Menu/Legend/Close / wait 0.3 / tap Fight_Menu/LogRoot/Head/Back / wait 0.3 / tap Fight_Menu/Resume")]
    public void Fighters_leave_with_the_menu(string touches)
    {
        var board = WithMenu();
        var before = Figures();
        board.Model.SetMenuEnable(true);
        board.Stage.Play("until Fight_Menu/Log usable\nwait 0.5");
        Assert.Equal(before + 2, Figures());
        board.Stage.Play($"{touches.Replace(" / ", "\n", StringComparison.Ordinal)}\nwait 0.5");
        Assert.Equal((false, before), (board.Model.MenuEnabled, Figures()));

        static int Figures() => World.FindAll<Transform>(hidden: true).Count(t => t.Object.Name.StartsWith("skinbu", StringComparison.Ordinal));
    }

    /// <summary>For a story's fight the menu shows its missions, for a lesson what it teaches; missions that a fight doesn't have leave no line.</summary>
    [Theory]
    [InlineData(FightType.Rank, "Fighters", 0, "First/Text", "Player")]
    [InlineData(FightType.ElementalEvent, "Fighters", 0, "First/Text", "Player")]
    [InlineData(FightType.Story, "Missions", 2, "Mission1/Description", "Win with 3 lights out at most.")]
    [InlineData(FightType.Training, "Lesson", 0, "Lesson/ExtraCaption", "First steps")]
    public void The_menu_shows_what_the_fight_is_about(FightType type, string panel, int missions, string label, string text)
    {
        var board = WithMenu(type);
        board.Model.SetMenuEnable(true);
        board.Stage.Play($"until Fight_Menu/Log usable\nwait 0.5\nexpect Fight_Menu/{label} text \"{text}\"");
        string[] panels = ["Fighters", "Missions", "Lesson"];
        Assert.Equal([panel], panels.Where(name => World.FindAll<Transform>().Any(t => t.Object.Name == name && t.Object.Showing)));
        Assert.Equal(missions, World.FindAll<UIMenuMission>().Count(line => line.Object.Showing));
    }

    /// <summary>Spectators have no turn to lose.</summary>
    [Theory]
    [InlineData(FightRole.Player, 0, false)]
    [InlineData(FightRole.Player, 1, true)]
    [InlineData(FightRole.Spectator, 0, true)]
    public void The_menu_closes_when_the_players_own_time_is_up(FightRole role, int turnOf, bool stays)
    {
        var board = WithMenu(role: role);
        (board.Model.Context.Settings!.TimerMode, board.Model.Context.InitiativeIndex) = (1, turnOf);
        board.Model.SetMenuEnable(true);
        board.Stage.Play("until Fight_Menu/Log usable\nwait 0.5\ntap Fight_Menu/Log\nwait 0.5");
        board.Model.Context.SetTimeOut(true);
        board.Stage.Play("wait 1");
        Assert.Equal(stays, board.Model.MenuEnabled);
    }

    /// <summary>Players used to lose turns because the menu hid the clock. Spectators see the turn player's clock.</summary>
    [Theory]
    [InlineData(FightRole.Player, 1, 0, "text \"42\"")]
    [InlineData(FightRole.Player, 0, 0, "gone")]
    [InlineData(FightRole.Player, 1, 1, "gone")]
    [InlineData(FightRole.Spectator, 1, 0, "text \"42\"")]
    [InlineData(FightRole.Spectator, 1, 1, "text \"17\"")]
    public void The_menu_shows_how_much_time_is_left(FightRole role, int timerMode, int turnOf, string told)
    {
        var board = WithMenu(role: role);
        (board.Model.Context.Settings!.TimerMode, board.Model.Context.InitiativeIndex) = (timerMode, turnOf);
        board.P1.SetRestTime(42);
        board.P2.SetRestTime(17);
        board.Model.SetMenuEnable(true);
        board.Stage.Play($"until Fight_Menu/Log usable\nwait 0.5\nexpect Fight_Menu/TimeLabel {told}");
    }

    private static BoardStage WithMenu(FightType type = FightType.Debug, FightRole role = FightRole.Player)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var settings = board.Model.Context.Settings!;
        (settings.FightType, settings.FightId, settings.Role, settings.Missions) = (type, 1, role, [new() { Id = 1 }, new() { Id = 2 }, new()]);
        (settings.P1!.UserName, settings.P2!.UserName) = ("Player", "Opponent");
        board.Model.Context.Setup(settings);
        var loader = new SceneLoader([new LoadScene("scenes/fight", "Fight_Menu")]);
        for (var frames = 0; frames < 600 && !loader.Scenes!.All(scene => scene.IsDone); frames++) board.Stage.Frames();
        var menu = loader.Scenes![0].GetLayer()!;
        board.Model.LoadedLayers[menu.Name] = menu;
        return board;
    }
}
