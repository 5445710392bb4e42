using Client.DataModel;
using Client.Scenes.Parcels;

namespace Sixfold.Game.Menus.Tests;

public class ScreenTests
{
    private readonly Room _room = Room.Open();
    private ModelMenuBase Model => _room.Model!;

    private void Open(string name) => _room.Ask(s => WayIn.Alone(s, _room, name));

    [Fact]
    public void A_screen_comes_goes_and_comes_again()
    {
        var page = Page.In(_room, "Page");
        for (var round = 0; round < 2; round++)
        {
            Open("Page");
            Assert.Equal((page, Model, true, ""), (_room.TickLayer, page.Model!, page.Interactable, _room.TakeSaid()));
            Model.ResultDialog.ResultDialogButtonId = DialogButtonId.Button2;
            page.Leave();
            Assert.Equal(("Button2", false), (_room.TakeSaid(), page.Object.Active));
        }
    }

    [Fact]
    public void A_list_passed_alone_stays_one_argument()
    {
        var page = Page.In(_room, "Page");
        string[] things = ["a fox", "a heron"];
        _room.Ask(s => Page.Open(s, _room, things));
        Assert.Equal([Model, things], page.Given);
    }

    /// <summary>The gem shop opens from the tasks, and the tasks from the gem shop.</summary>
    [Fact]
    public void A_screen_that_opens_again_over_what_it_has_led_to_shows_its_way_back()
    {
        var (tasks, shop) = (Page.In(_room, "Tasks"), Page.In(_room, "Shop"));
        var ways = new[] { tasks, shop }.Select(page =>
        {
            var way = new SceneObject("Close", page.Transform);
            way.Add<HeaderCorner>();
            return way.Add<Group>();
        }).ToArray();
        Open("Tasks");
        foreach (var (from, to) in new[] { (tasks, "Shop"), (shop, "Tasks") })
        {
            WayIn.Alone(from.Fsm, from, to);
            _room.Stage.Frames(5);
        }

        Assert.Equal([1, 0], ways.Select(way => way.Alpha));
    }

    private sealed class Counter : TaskNode
    {
        public int Ticks;
        public override int OnUpdate(float dt) => ++Ticks;
    }

    [Fact]
    public void A_screens_nodes_tick_again_when_it_reopens()
    {
        Model.RootTask = new SceneObject("Tasks").Add<TaskManager>();
        var page = Page.In(_room, "Page");
        var counter = new SceneObject("Counter", page.Transform).Add<Counter>();
        page.TaskNodes = [counter];
        for (var round = 0; round < 2; round++)
        {
            Open("Page");
            counter.Ticks = 0;
            _room.Stage.Frames(5);
            Assert.Equal(5, counter.Ticks);
            page.Leave();
            _room.TakeSaid();
        }
    }

    [Theory]
    // What is opened, and how the log reports that it doesn't exist.
    [InlineData("preset", "no dialog preset 'NOWHERE'")]
    [InlineData("scene", "'Menus_Nowhere' doesn't open")]
    [InlineData("screen", "no screen 'Nowhere'")]
    [InlineData("destroyed", "no screen 'Page'")]
    public void A_failed_opening_is_logged_once_without_an_answer(string what, string told)
    {
        Model.ResultDialog.ResultDialogButtonId = DialogButtonId.Button2;
        World.DestroyNow(Page.In(_room, "Page").Object);
        var said = new List<string>();
        void Hear(LogLevel level, string text) => said.Add(text);
        Log.Written += Hear;
        try
        {
            _room.Ask(s => what switch
            {
                "preset" => MenuStateDelegates.PushStateShowDialog(s, _room, "NOWHERE"),
                "scene" => WayIn.Alone(s, _room, "Menus_Nowhere"),
                _ => WayIn.Alone(s, _room, new(what == "screen" ? "Nowhere" : "Page", World.Active.Name)),
            });
        }
        catch (InvalidOperationException) { /* errors are thrown at the frame's end */ }
        finally { Log.Written -= Hear; }

        Assert.Equal("None", _room.TakeSaid());
        Assert.Single(said, text => text.Contains(told));
    }

    [Fact]
    public void A_destroyed_screen_is_replaced()
    {
        World.DestroyNow(Page.In(_room, "Page").Object);
        var page = new SceneObject("Page").Add<Page>();
        Model.LoadedLayerMap.AddDicitionary(new Dictionary<string, SceneLayerBase> { ["Page"] = page });
        Assert.Same(page, Model.LoadedLayerMap["Page"]);
    }

    [Fact]
    public void A_screen_that_stays_dark_is_named_and_the_light_comes_back()
    {
        Page.In(_room, "Dark").LightsUp = false;
        var told = Assert.Throws<InvalidOperationException>(() => _room.Ask(s =>
        {
            var answer = WayIn.Alone(s, _room, "Dark");
            MenuStateDelegates.PushStateFadeOut(s, _room, 0.1f, false);
            return answer;
        }));
        Assert.Contains("Dark leaves the screen black", told.Message);
        _room.Stage.Frames(20);
        Assert.False(TransitionController.IsCovered);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_screen_that_comes_brings_light(bool legacy)
    {
        Page.In(_room, "Page", legacy);
        _room.Ask(s =>
        {
            var answer = WayIn.Alone(s, _room, "Page");
            MenuStateDelegates.PushStateFadeOut(s, _room, 0.1f, false);
            return answer;
        });
        Assert.False(TransitionController.IsCovered);
    }

    [Fact]
    public void A_destroyed_screens_memory_is_freed_in_the_twelfth_tick()
    {
        Page.In(_room, "Page");
        Open("Page");
        Model.ShouldGC = true;
        _room.Stage.Frames(11);
        Assert.True(Model.ShouldGC);
        _room.Stage.Frames();
        Assert.False(Model.ShouldGC);
    }

    [Fact]
    public void A_screen_over_a_screen_runs_between_its_hooks_and_may_name_the_next()
    {
        var page = Page.In(_room, "Page");
        var friends = Page.In(_room, "Home_Friend");
        Open("Page");
        page.PushStateFriend(page.Fsm);
        _room.Stage.Frames(40);
        Assert.Equal((friends, "before"), (_room.TickLayer, string.Join(' ', page.Hooks)));
        Model.MenuTransitionData = new(MenuScenes.Home, new(new InformationParcel(7)));
        friends.Leave();
        _room.Stage.Frames(40);
        Assert.Equal(("before news 7 after", null), (string.Join(' ', page.Hooks), Model.MenuTransitionData));
    }

    [Fact]
    public void The_parcel_that_the_profile_leaves_is_opened_once()
    {
        var page = Page.In(_room, "Page");
        var profile = Page.In(_room, "Home_Profile");
        Open("Page");
        page.PushStateProfile(page.Fsm);
        _room.Stage.Frames(60);
        Model.Parcel = new(new InformationParcel(3));
        profile.Leave();
        _room.Stage.Frames(60);
        Assert.Equal("news 3 left ", string.Join(' ', page.Hooks));
    }

    [Fact]
    public void A_place_without_a_scene_darkens_nothing()
    {
        var page = Page.In(_room, "Page");
        Open("Page");
        page.PushStateTransition(page.Fsm, new(MenuScenes.Friend, null), TransitionCheck.None);
        _room.Stage.Frames(30);
        Assert.Equal((false, page), (TransitionController.IsCovered, _room.TickLayer));
    }

    [Theory]
    [InlineData(5, "", ResetReason.BackToTitle)]
    [InlineData(0, "2", ResetReason.AssetVersionChanged)]
    [InlineData(5, "2", ResetReason.BackToTitle)]
    public void A_new_day_or_new_content_restarts_the_game(int hoursIntoTheDay, string version, ResetReason reason)
    {
        GameData.SetAssetVersion("1");
        GameData.LatestAssetVersion = "1";
        GameData.SetSyncedServerTime(new DateTime(2030, 1, 1, 12, 0, 0));
        GameData.SetRecievedServerTime(new DateTime(2030, 1, 1, 13, 0, 0));
        Assert.False(MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(_room.Fsm));
        if (hoursIntoTheDay > 0) GameData.SetRecievedServerTime(new DateTime(2030, 1, 2, hoursIntoTheDay, 0, 0));
        if (version != "") GameData.LatestAssetVersion = version;
        Assert.True(MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(_room.Fsm));
        for (var tick = 0; tick < 2; tick++) _room.Fsm.Tick();
        Assert.Equal(reason, GameData.ResetReason);
    }
}
