using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

/// <summary>What the device really paints, in a window in memory.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly GlWindow _window = new("tests", hidden: true);
    private readonly GlGraphics _graphics;
    private readonly Camera _camera;
    private readonly Transform _page;

    public PictureTests()
    {
        _graphics = new(_window.Gl, Screen.Width, Screen.Height);
        Loop.Start(new HeadlessHost { Graphics = _graphics });
        _camera = new SceneObject("camera").Add<Camera>();
        (_camera.Transform.Position, _camera.Background) = (new(0, 0, -_camera.ScreenDistance), new Color(0, 0, 1));
        var canvas = new SceneObject("page").Add<Canvas>();
        canvas.Camera = _camera;
        _page = canvas.Transform;
    }

    public void Dispose() => _window.Dispose();

    private RawImage Box(float x, float y, float size, Color color, Transform? parent = null)
    {
        var box = new SceneObject("box", parent != null ? parent : _page).Add<RawImage>();
        (box.Transform.SizeDelta, box.Transform.AnchoredPosition, box.Color) = (new(size), new(x, y, 0), color);
        return box;
    }

    /// <summary>Colours at points measured from the middle, y up.</summary>
    private string At(params (int X, int Y)[] points)
    {
        Loop.Frame(draw: true);
        return Hues(_graphics.Read(null), Screen.Width, Screen.Height, points);
    }

    private static string Hues(byte[] picture, int width, int height, (int X, int Y)[] points) => string.Join(" ", points.Select(p =>
    {
        var i = ((height / 2 - 1 - p.Y) * width + width / 2 + p.X) * 4;
        return Convert.ToHexStringLower(picture, i, 3);
    }));

    [Fact]
    public void Colours_blend()
    {
        Box(0, 0, 100, new(1, 0, 0));
        Box(0, 0, 50, new(0, 1, 0, 0.5f));
        Box(100, 0, 50, new(1, 1, 1, 0.25f)).Additive = true;
        Assert.Equal("0000ff 0000ff ff0000 ff0000 7f8000 4040ff", At((0, 50), (-51, 0), (-50, 0), (49, 49), (0, 0), (100, 0)));
    }

    [Fact]
    public void A_place_lights_the_violet_in_menus_until_it_is_left()
    {
        var menu = new Texture(1, 1, [255, 255, 255, 255]) { Name = "menu" };
        var (violet, gold, person) = (Box(0, 0, 50, new(0.4f, 0.2f, 0.4f)), Box(100, 0, 50, new(1, 0.8f, 0.2f)), Box(200, 0, 50, new(0.4f, 0.2f, 0.4f)));
        violet.Texture = gold.Texture = menu;
        string Seen() => At((0, 0), (100, 0), (200, 0));
        var dark = Seen();
        var light = new SceneObject("light").Add<Shop>();
        var lit = Seen();
        Assert.Equal(dark.Split(' ')[1..], lit.Split(' ')[1..]);
        Assert.Equal("663366", dark.Split(' ')[0]);
        var warm = Convert.FromHexString(lit.Split(' ')[0]);
        Assert.True(warm[0] > 0x80 && warm[2] < 0x33, lit);
        World.DestroyNow(light.Object);
        Assert.Equal(dark, Seen());
    }

    private sealed class Shop : PlaceLight
    {
        protected override void OnEnable()
        {
            base.OnEnable();
            Shine("OpenPack");
        }
    }

    [Fact]
    public void Masks_cut_to_the_pixel_and_turn()
    {
        var window = new SceneObject("window", _page);
        window.Transform.SizeDelta = new(100);
        window.Add<Mask>();
        Box(0, 0, 400, new(1, 0, 0), window.Transform);
        Assert.Equal("ff0000 0000ff ff0000 0000ff", At((49, 0), (50, 0), (-50, 49), (0, -51)));
        window.Get<Mask>()!.Spill = 10;
        Assert.Equal("ff0000 0000ff", At((59, 0), (60, 0)));
        window.Get<Mask>()!.Spill = 0;
        window.Transform.LocalAngles = new(0, 0, 45);
        Assert.Equal("ff0000 0000ff 0000ff", At((67, 0), (74, 0), (45, 45)));
        window.Get<Mask>()!.Radius = 50;
        Assert.Equal("ff0000 0000ff", At((47, 0), (53, 0)));
    }

    [Fact]
    public void Targets_stand_upright_and_filters_see_the_picture()
    {
        Box(0, 40, 40, new(1, 0, 0));
        var small = new Target(Screen.Width / 4, Screen.Height / 4);
        _camera.Shoot(small);
        Assert.Equal("ff0000 0000ff", Hues(_graphics.Read(small), small.Width, small.Height, [(0, 10), (0, -10)]));
        var view = Box(0, -300, 100, Color.White);
        (view.Texture, view.Transform.SizeDelta) = (small, new(small.Width, small.Height));
        Assert.Equal("ff0000 0000ff", At((0, -290), (0, -310)));
        _camera.Object.Add<Grey>();
        Assert.Equal("4c4c4c 1c1c1c", At((0, 40), (0, -10)));
    }

    [Fact]
    public void Sprites_stay_sharp_at_twice_the_size()
    {
        var pixels = new byte[4 * 4 * 4];
        for (var i = 0; i < 16; i++) (pixels[i * 4], pixels[i * 4 + 3]) = ((byte)(i % 4 < 2 ? 255 : 0), 255);
        var image = new SceneObject("sprite", _page).Add<Image>();
        image.Sprite = Sprite.Whole(new Texture(4, 4, pixels));
        image.SetNativeSize();
        Assert.Equal("ff0000 000000 0000ff", At((-1, 0), (0, 0), (1, 0)));
        _graphics.Resize(Screen.Width * 2, Screen.Height * 2);
        Loop.Frame(draw: true);
        Assert.Equal("0000ff ff0000 ff0000 000000 000000 0000ff", Hues(_graphics.Read(null), Screen.Width * 2, Screen.Height * 2, [(-3, 0), (-2, 0), (-1, 0), (0, 0), (1, 0), (2, 0)]));
    }

    [Fact]
    public void Small_pictures_show_the_mean_of_what_they_hide()
    {
        const int Across = 71, Down = 42;
        var box = Box(0, 0, 0, Color.White);
        box.Transform.SizeDelta = new(Across / 8, Down / 8);
        // Like a chessboard.
        box.Texture = new(Across, Down, [.. Enumerable.Range(0, Across * Down).SelectMany(i => Enumerable.Repeat((byte)((i % Across + i / Across) % 2 * 255), 3).Append((byte)255))]);
        Assert.Equal("808080 808080 808080", At((-3, 1), (0, 0), (2, -2)));
    }

    /// <summary>Anything at rest is drawn only once: a later change must show at once, as though everything were drawn again.</summary>
    [Fact]
    public void Every_change_shows_at_once()
    {
        var texture = new Texture(1, 1, [255, 255, 255, 255]);
        var boxes = Enumerable.Range(0, 8).Select(i => Box(i * 30 - 100, i * 17, 90, new(i / 8f, 1, 0.5f, 0.7f))).ToArray();
        foreach (var box in boxes) box.Transform.LocalAngles = new(0, 0, 10);
        (boxes[1].Texture, boxes[2].Material) = (texture, new Material("grey") { ["_Ratio"] = 0f });
        foreach (var change in new Action[]
        {
            () => boxes[7].Color = Color.Black,
            () => boxes[0].Transform.AnchoredPosition += new Vector3(5, 0, 0),
            () => { texture.Pixels[0] = 0; texture.Changed(); },
            () => boxes[2].Material!["_Ratio"] = 1f,
            () => boxes[6].Object.Active = false,
            () => boxes[3].Transform.Index = 0,
            () => boxes[7].Object.Active = false,
            () => _camera.Background = Color.Black,
            () => Box(0, 0, 20, Color.White),
            () => World.Destroy(boxes[1].Texture),
        })
        {
            for (var i = 0; i < 20; i++) Loop.Frame(draw: true);
            Show();
            Loop.Frame(draw: true);
            Assert.False(Show(), "a still picture is put on the window again");
            var before = _graphics.Read(null);
            change();
            Loop.Frame(draw: true);
            var after = _graphics.Read(null);
            Assert.True(Show(), "the window keeps what has changed");
            _graphics.Keeps = false;
            Loop.Frame(draw: true);
            Assert.True(after.AsSpan().SequenceEqual(_graphics.Read(null)), "not as though drawn anew");
            Assert.False(after.AsSpan().SequenceEqual(before), "nothing changed");
            _graphics.Keeps = true;
        }

        bool Show() => _graphics.Show(0, 0, Screen.Width, Screen.Height);
    }

    /// <summary>Windows keep large textures at half size as long as the difference is invisible.</summary>
    [Fact]
    public void A_texture_that_is_shown_larger_gets_its_whole_size()
    {
        const int Texels = 600;
        _graphics.Saves = true;
        const uint White = 0xffffffff, Black = 0xff000000, Grey = 0xff808080;
        var box = Box(0, 0, Texels / 2, Color.White);
        // Stripes that average out to grey.
        box.Texture = new(Texels, Texels, (to, half) =>
        {
            for (var i = 0; i < to.Length; i++) to[i] = half ? Grey : i % 2 == 0 ? White : Black;
        });
        Assert.Equal("808080 808080", At((10, 0), (11, 0)));
        var half = _graphics.Bytes;
        box.Transform.SizeDelta = new(Texels);
        Loop.Frame(draw: true);
        Assert.Equal("ffffff 000000", At((10, 0), (11, 0)));
        Assert.True(_graphics.Bytes > half * 3);
    }

    [Theory]
    [InlineData(1280, 2272, 0, 0, 0, 0, 0, 1136)]
    [InlineData(1136, 1136, 248, 0, 248, 0, 0, 1136)]
    [InlineData(640, 1200, 0, 32, 320, 600, 320, 568)]
    public void The_picture_is_centred_in_its_window(int width, int height, int left, int below, float x, float y, float screenX, float screenY)
    {
        var box = Letterbox.In(width, height);
        Assert.Equal((left, below), (box.X, box.Y));
        Assert.Equal(new Vector2(screenX, screenY), box.ToScreen(x, y));
    }

    private sealed class Grey : Component, IPictureFilter
    {
        private readonly Material _grey = new("grey") { ["_Ratio"] = 1f };

        public void OnPicture(Target from, Target to) => Picture.Copy(from, to, _grey);
    }

    [Fact]
    public void Solids_sort_by_order_then_by_distance_even_over_a_resting_backdrop()
    {
        for (var i = 0; i < 4; i++) Box(-200, i * 90 - 200, 40, new(0, 1, 0)).Color = new(0, 1, i * 0.01f);
        Solid Card(float x, float depth, Color color, int order = 0)
        {
            var card = new SceneObject("card").Add<Solid>();
            card.Faces = Faces.Sheet(new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0), new(-1, -1, 0), Sheen.Glows);
            (card.Transform.Position, card.Color, card.SortingOrder, card.SortingLayer) = (new(x, 0, depth), color, order, "Layer4");
            return card;
        }

        Card(0, 0, new(1, 0, 0));
        Card(0.5f, 3, new(0, 1, 0));
        for (var frame = 0; frame < 12; frame++) Assert.Equal("ff0000 00ff00", At((-40, 0), (120, 0)));
        var far = Card(-0.5f, 6, new(1, 1, 1), 1);
        Assert.Equal("ffffff", At((-40, 0)));
        far.SortingOrder = 0;
        Assert.Equal("ff0000", At((-40, 0)));
    }
}
