using Client.DataModel;
using Plinth.AssetBundles;
using Plinth.UI;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class TransitionTests
{
    private readonly Stage _stage = new();
    private static readonly List<string> Trace = [];

    private sealed class Room : SceneFrameBase, IParcelRecipient
    {
        public override void OnTickFrame()
        {
            if (Trace.LastOrDefault() != $"{Name} tick in {Director.ThisScene}") Trace.Add($"{Name} tick in {Director.ThisScene}");
        }

        public void OnReceiveParcel(Parcel? parcel) => Trace.Add($"{Name} got {parcel?.Contents ?? "nothing"}");
    }

    public TransitionTests()
    {
        Trace.Clear();
        Managers.Stand();
        TransitionController.Instance!.Cover = new SceneObject("Cover").Add<TransitionFade>();
        World.Keep(TransitionController.Instance.Cover.Object);
        World.Register("A", () => new SceneObject("A").Add<Room>());
        World.Register("B", () => new SceneObject("B").Add<Room>());
        World.Register("BootUp", () => new SceneObject("BootUp").Add<Room>());
    }

    private int FramesUntil(Func<bool> done)
    {
        for (var i = 1; i < 3000; i++)
        {
            _stage.Frames();
            if (done()) return i;
        }

        throw new TimeoutException();
    }

    [Fact]
    public void The_new_scene_gets_its_parcel_under_the_cover()
    {
        TransitionController.LoadScene("A", 0);
        FramesUntil(() => !TransitionController.IsBusy);
        Trace.Clear();
        TransitionController.LoadScene("B", 0.5f, t => Trace.Add($"{t} {Director.ThisScene} {TransitionController.ITransition!.GetRatio()}"), new("gift"));
        TransitionController.SetWaiting(true);
        _stage.Frames(60);
        Assert.Equal(["A tick in A", "BeforeLoad A 1", "B tick in A", "AfterLoad B 1", "B got gift", "B tick in B"], Trace);
        Assert.Equal((true, 1f), (TransitionController.IsBusy, TransitionController.ITransition!.GetRatio()));
        TransitionController.SetWaiting(false);
        Assert.InRange(FramesUntil(() => !TransitionController.IsBusy), 15, 18);
        Assert.Equal((0f, "A", "B"), (TransitionController.ITransition!.GetRatio(), Director.PrevScene, Director.ThisScene));
    }

    /// <summary>A scene change and the screen that it leads to may both lift the cover.</summary>
    [Fact]
    public void A_sinking_cover_never_rises_again()
    {
        TransitionController.LoadScene("A", 0.5f);
        FramesUntil(() => TransitionController.ITransition!.GetRatio() == 1);
        FramesUntil(() => TransitionController.ITransition!.GetRatio() < 0.9f);
        TransitionController.FadeIn(0.15f);
        var last = 1f;
        for (var i = 0; i < 40; i++)
        {
            _stage.Frames();
            Assert.InRange(TransitionController.ITransition!.GetRatio(), 0, last);
            last = TransitionController.ITransition.GetRatio();
        }

        Assert.Equal(0, last);
    }

    /// <summary>The screen that requested it may stand still, or no longer exist.</summary>
    [Fact]
    public void A_reset_waits_for_no_load_that_has_failed()
    {
        AssetBundleManager.LoadAllAssetsAsync("nobody has it");
        var stack = new StateStack();
        SharedStateDelegates.PushStateSoftwareReset(stack, ResetReason.Fatal, 0);
        FramesUntil(() =>
        {
            stack.Tick();
            return Director.ThisScene == "BootUp";
        });
    }

    [Fact]
    public void An_unknown_scene_leads_back_to_the_start()
    {
        TransitionController.LoadScene("Nowhere", 0.1f);
        FramesUntil(() => !TransitionController.IsBusy);
        Assert.Equal(("Title", "Title"), (World.Active.Name, Director.ThisScene));
        Assert.Contains(_stage.Said, s => s.Contains("Nowhere"));
    }

    [Fact]
    public void A_scene_that_never_gets_ready_is_shown_after_a_minute()
    {
        TransitionController.LoadScene("A", 0.1f);
        TransitionController.SetWaiting(true);
        var error = Assert.Throws<InvalidOperationException>(() => FramesUntil(() => !TransitionController.IsBusy));
        Assert.Contains("A to be ready", error.Message);
        Assert.InRange(FramesUntil(() => !TransitionController.IsBusy), 3, 5);
    }

    [Fact]
    public void Fades_start_from_where_the_cover_is()
    {
        TransitionController.ITransition!.SetRatio(0.5f);
        TransitionController.FadeOut(1);
        Assert.InRange(FramesUntil(() => !TransitionController.IsBusy), 15, 17);
        TransitionController.FadeIn(0);
        Assert.Equal((false, 1f), (TransitionController.IsBusy, TransitionController.ITransition.GetRatio()));
    }
}
