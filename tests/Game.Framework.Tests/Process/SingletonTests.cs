/*
 * Checks that a singleton which persists itself survives a scene load, that the copy built by
 * loading the scene again is removed, and that Instance is null before creation and after
 * destruction.
 */
namespace Sixfold.Game.Framework.Tests;

public class SingletonTests
{
    private sealed class Manager : Singleton<Manager>
    {
        protected override void OnCreate() => Persist();
    }

    private sealed class Helper : Singleton<Helper>;

    [Fact]
    public void The_first_one_outlives_its_scene_and_a_second_is_removed()
    {
        Loop.Start(new HeadlessHost());
        Assert.Null(Manager.Instance);
        World.Register("A", () =>
        {
            var o = new SceneObject("manager");
            o.Add<Manager>();
            new SceneObject("below", o.Transform).Add<Helper>();
        });
        World.Load("A");
        Loop.Frame();
        var (first, helper) = (Manager.Instance, Helper.Instance);
        // Persisting belongs to the manager's object: the helper below it isn't marked, although
        // it is its child.
        Assert.Equal((true, false), (first!.IsDontDestroyObject, helper!.IsDontDestroyObject));
        World.Load("A");
        Loop.Frame();
        Assert.Same(first, Manager.Instance);
        Assert.Single(World.FindAll<Manager>(true));
        World.DestroyNow(first.Object);
        Assert.Null(Manager.Instance);
    }
}
