using System.Numerics;

namespace Sixfold.Engine.Tests;

public class ShapeTests
{
    private readonly Camera _camera;
    private readonly List<SurfaceHit> _hits = [];

    public ShapeTests()
    {
        Loop.Start(new HeadlessHost());
        _camera = new SceneObject("camera").Add<Camera>();
        (_camera.Transform.Position, _camera.Transform.LocalAngles) = (new(0, 10, -10), new(45, 0, 0));
    }

    private static Shape Box(string name, Vector3 place, Vector3 size, float turn = 0, bool inside = false)
    {
        var shape = new SceneObject(name).Add<Shape>();
        (shape.Transform.Position, shape.Transform.LocalAngles) = (place, new(0, turn, 0));
        (shape.Size, shape.Inside) = (size, inside);
        return shape;
    }

    private string Under(Vector3 world)
    {
        var at = _camera.ToScreen(world);
        Shape.Cast(_camera, new(at.X, at.Y), _hits);
        return string.Join(" ", _hits.Select(h => h.Shape.Name));
    }

    [Fact]
    public void A_finger_meets_the_nearest_thing_first_and_the_room_where_the_ray_leaves_it()
    {
        Box("room", new(0, 1.2f, 0), new(8, 2.4f, 8), inside: true);
        Box("table", new(0, 0.5f, 0), new(1.6f, 1, 1.6f));
        var chair = Box("chair", new(0, 0.5f, -1.6f), new(0.8f, 1, 0.8f));

        Assert.Equal("chair table room", Under(new(0, 0.5f, -0.9f)));
        Assert.Equal("room", Under(new(2, 0, 2)));
        Assert.Equal((new Vector3(2, 0, 2), Vector3.UnitY), (Near(_hits[0].Point), _hits[0].Normal));
        Assert.Equal("room", Under(new(2, 1, 4)));
        Assert.Equal(-Vector3.UnitZ, Near(_hits[0].Normal));

        chair.Object.Active = false;
        Assert.Equal("table room", Under(new(0, 0.5f, -0.7f)));
        Assert.Equal("", Under(new(0, 0, 9)));
    }

    [Fact]
    public void A_shape_turns_with_its_object()
    {
        Box("bed", default, new(4, 0.2f, 1), turn: 90);
        Assert.Equal("bed", Under(new(0, 0.1f, 1.8f)));
        Assert.Equal("", Under(new(1.8f, 0.1f, 0)));
    }

    private static Vector3 Near(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
}
