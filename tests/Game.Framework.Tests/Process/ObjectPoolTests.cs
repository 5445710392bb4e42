/*
 * Checks that the pool hands out released objects again in the order of their release, skips
 * destroyed ones and builds from a template when none is left. Unknown names and missing
 * components give null.
 */
namespace Sixfold.Game.Framework.Tests;

public class ObjectPoolTests
{
    private readonly ObjectPool _pool;

    public ObjectPoolTests()
    {
        Loop.Start(new HeadlessHost());
        _pool = new SceneObject("pool").Add<ObjectPool>();
        _pool.AddPrefab(SceneObject.Template("card"));
        // Adds a second template under a name already taken; the tests still expect "card" as the
        // name of what comes out.
        _pool.AddPrefab(SceneObject.Template("other"), "card");
    }

    [Fact]
    public void Released_objects_come_back_in_order_and_dead_ones_never()
    {
        SceneObject a = _pool.NewObject("card")!, b = _pool.NewObject("card")!, c = _pool.NewObject("card")!;
        foreach (var o in new[] { a, b, c }) _pool.DelObject(o);
        World.DestroyNow(a);
        Assert.Same(b, _pool.NewObject("card"));
        // A reused object comes back inactive and its user has to activate it, while a newly built
        // one is active.
        Assert.Equal(("card", false), (b.Name, b.Active));
        Assert.Same(c, _pool.NewObject("card"));
        Assert.True(_pool.NewObject("card")!.Active);
    }

    [Fact]
    public void What_has_no_template_or_no_such_component_is_null()
    {
        Assert.Null(_pool.NewObject("nothing"));
        Assert.Null(_pool.NewObjectAsComponent<Camera>("card"));
        Assert.NotNull(_pool.GetPrefab("card"));
        Assert.Equal("card", _pool.RemovePrefab("card")!.Name);
        Assert.Null(_pool.NewObject("card"));
    }
}
