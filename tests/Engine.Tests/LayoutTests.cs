/*
 * Checks how layout texts become trees of scene objects and how their elements reach the members
 * of classes. A text goes through LayoutFile, which parses it and collects problems; Open takes
 * the first root of a copy into the active world and enlivens it. The nested classes are targets,
 * with [Scene] members to be filled and [SceneCall] methods to be called by buttons.
 * Layouts.FromSources is shared by the process, so it is set before each test and reset after it.
 */
using System.Numerics;

namespace Sixfold.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    public LayoutTests()
    {
        Loop.Start(new HeadlessHost());
        Layouts.FromSources = true;
    }

    /// <summary>
    /// xUnit calls this after each test, so the setting doesn't leak into other classes.
    /// </summary>
    public void Dispose() => Layouts.FromSources = false;

    private enum Deed { None, Buy, Sell }

    /// <summary>
    /// A collection of the class's own, filled through IKeyed. Keys and values run side by side in
    /// two lists. An unknown key gives null, and of two equal keys the first is found.
    /// </summary>
    private sealed class Map : IKeyed
    {
        public List<string> Keys = [];
        public List<SceneObject> Values = [];
        public Type ValueType => typeof(SceneObject);
        public SceneObject? this[string key] => Keys.IndexOf(key) is >= 0 and var i ? Values[i] : null;

        public void Set(string key, object value)
        {
            Keys.Add(key);
            Values.Add((SceneObject)value);
        }
    }

    /// <summary>
    /// Has no [Scene] marks, as its fields are reached through a path such as Context.Players[1].
    /// </summary>
    private sealed class Side
    {
        public Transform? Root;
        public Label? NameLabel;
        public Ring[] Rings = new Ring[2];
    }

    private sealed class Sides
    {
        /// <summary>
        /// The places start as null, so the layout has to create a Side before it can fill one.
        /// </summary>
        public Side[] Players = new Side[2];
    }

    private sealed class Ring : Component
    {
        [Scene] public float Speed = 1;
    }

    private sealed class Entry : Component
    {
        [Scene] public Label? NameLabel;
    }

    /// <summary>
    /// Has one member for each shape a layout can fill: numbers, enums, arrays, lists,
    /// dictionaries, nested objects, and private and protected fields. Clicked and Done carry no
    /// mark, so a layout can't set them; they record what the buttons called.
    /// </summary>
    private class LayerShop : Component
    {
        [Scene] public int Pages;
        [Scene] public Deed First;
        [Scene] public string[] Words = [];
        [Scene] public Vector2 Step;
        [Scene] public Color? Tint;
        [Scene] public Map Prefabs = new();
        [Scene] public Sides Context = new();
        [Scene] public Button[] Choices = [];
        [Scene] public List<Label> Lines = [];
        [Scene] public Dictionary<string, Image> Icons = [];
        [Scene] public Dictionary<Deed, Image> Signs = [];
        [Scene] public Component[] Parts = [];
        [Scene] public SceneObject? Frame;
        /// <summary>
        /// Filled by the element named Title: neither the underscore nor the ending Label has to be
        /// written.
        /// </summary>
        [Scene] private Label? _titleLabel;
        [Scene] protected ScrollArea? _scrollRect;
        [Scene] private Canvas? _canvas;
        public string Clicked = "";
        public Deed Done;

        public Label? Title => _titleLabel;
        public ScrollArea? List => _scrollRect;
        public Canvas? Canvas => _canvas;

        [SceneCall] private void OnClickedButton(string name) => Clicked = name;
        [SceneCall] private void OnDeed(Deed deed) => Done = deed;
    }

    /// <summary>
    /// Uses nearly the whole language in one text. "in=" sends the elements below to a nested
    /// object, "-&gt;" names a member outright, and "repeat" applies to the next line and counts
    /// {i} from 0. The row is a template: it goes to Prefabs and isn't found in the list itself.
    /// </summary>
    private const string Everything = """
        # Comments begin with a hash and a space: colours don't.
        Shop layer:LayerShop band=dialog solid pages=3 first=sell words=a|b step=4,5 tint=#ff8000 parts=@Ring0|@Ring1 anim=Missing
          Frame panel c 0 10 604x400
            Title text t 0 24 560x40 size=28 "Shop \"A\""
            Close button tr 8 8 64x64 "x"
            Sell button c 0 0 200x80 click=OnDeed(Sell) "Sell"
            List scroll t 0 90 520x200 v bar -> _scrollRect
              Row row:Entry 520x150 click
                Name text tl 160 12 300x30 "row"
            repeat 3 dx=176
            Choice{i} button bl 10 16 166x76 "Take {i}" -> Choices[{i}] Lines[]
            Gem image br 5 5 32x32 -> Icons[gem]
          Own node full in=Context.Players[1]
            Root node
              Name text "me"
              repeat 2
              Ring{i} node:Ring speed=2.5 turn=30 -> Rings[{i}]
        """;

    [Fact]
    public void A_line_without_a_kind_changes_an_element_of_a_part()
    {
        using var folder = new TempFolder();
        // gift builds on offer and overrides its colour and the button's text, so the stall below
        // changes things two parts deep.
        folder.Write("parts.ui", """
            offer panel 300x200 color=#102030
              Head node full
                Title text t 0 10 200x40 size=28 "Title"
              Buy button b 0 10 200x80 "Buy" -> ?Parts[]
            gift use part=offer color=#ffffff
              Buy "Take"
            """);
        var path = folder.Write("Stall.ui", """
            Stall layer:LayerShop
              repeat 2 dx=310
              Gift{i} use part=gift l 0 0
                Title "Gift {i}" size=30 style=head -> Lines[]
                  Rule image b 0 0 100x4
                Buy off 240x80
              Plain use part=offer
                Buy image 10x10
            """);
        Assert.Empty(Layouts.Check(path, File.ReadAllText(path)));
        var root = Open(LayoutFiles.Read(path));
        var (gift, plain) = (root.Transform.Find("Gift1")!, root.Transform.Find("Plain")!);
        // The second gift is moved by one dx, and gift's white wins over offer's colour.
        Assert.Equal((310, new Color(1, 1, 1)), (gift.AnchoredPosition.X, gift.Object.Get<Image>()!.Color));
        // Title is found by its name although it lies within Head. What the line doesn't mention
        // stays: the size of 200 x 40 comes from offer.
        var title = gift.Find("Head/Title")!.Object.Get<Label>()!;
        Assert.Equal(("Gift 1", 30f, "head", new Vector2(200, 40)), (title.Text, title.Size, title.Style, title.Transform.SizeDelta));
        Assert.Same(title, root.Get<LayerShop>()!.Lines[1]);
        Assert.NotNull(title.Transform.Find("Rule"));
        var buy = gift.Find("Buy")!;
        // The button is off, so the search for its label has to include inactive objects.
        Assert.Equal((false, new Vector2(240, 80), "Take"), (buy.Object.Active, buy.SizeDelta, buy.Object.All<Label>(Reach.Below, true)[0].Text));
        Assert.Equal("Title", plain.Find("Head/Title")!.Object.Get<Label>()!.Text);
        // A line with a kind replaces the element of that name and doesn't change it: the button
        // has become an image, and Plain still has two children, not three.
        Assert.Null(plain.Find("Buy")!.Object.Get<Button>());
        // One button from each of the three uses, the replaced one included.
        Assert.Equal(3, root.Get<LayerShop>()!.Parts.Length);
        Assert.Equal(2, plain.Count);
    }

    private sealed class LayerAsk : Component
    {
        [Scene] public Button[] Buttons = [];
        [Scene] public Label[] ButtonLabels = [];
        [Scene] public Button? ButtonClose;
        [Scene] public Transform? FrameTransform;
        [Scene] public Label? TitleLabel;
        [Scene] public Transform[] SingleParents = [], DoubleParents = [], TripleParents = [];
        public string Heard = "";

        [SceneCall] private void OnClickedButton(string name) => Heard += name;
        [SceneCall] private void OnClickedCloseButton() => Heard += "x";
    }

    [Fact]
    public void A_dialog_is_one_line_and_serves_any_class()
    {
        // The part also has to work with no class around it that could take its elements.
        Assert.Empty(LayoutFile.Of("a.ui", "Ask use part=menuDialog").Problems);
        var file = LayoutFile.Of("b.ui", """
            Ask use:LayerAsk part=menuDialog
              Frame 592x500
                Title "Really?"
                Button3 on "Well"
                Picture image 592x200
            """);
        Assert.Empty(file.Problems);
        Assert.Empty(file.Missing);
        var ask = file.Copy()[0].Get<LayerAsk>()!;
        Assert.Equal(("Really?", new Vector2(592, 500)), (ask.TitleLabel!.Text, ask.FrameTransform!.SizeDelta));
        Assert.Equal((1, 2, 3), (ask.SingleParents.Length, ask.DoubleParents.Length, ask.TripleParents.Length));
        Assert.Equal("Well", ask.ButtonLabels[2].Text);
        // An element added to a part goes below the close button, which would otherwise be covered
        // by it.
        Assert.True(ask.ButtonClose!.Transform.Index > ask.FrameTransform.Find("Picture")!.Index);
        Assert.True(ask.Buttons[2].Object.Active);
        // Buttons without a click of their own call OnClickedButton with their name, but the close
        // button finds its own method, hence the x.
        foreach (var button in ask.Buttons.Append(ask.ButtonClose)) button.Clicked.Raise();
        Assert.Equal("Button1Button2Button3x", ask.Heard);
    }

    [Fact]
    public void Each_text_can_be_replaced_by_id()
    {
        const string layout = """
            Stall layer
              Title text "Fresh masks"
              Cat node
                Name text "Somebody"
                Price text "12"
              Owl node
                Name text "Nobody"
              Again text "#STALL_AGAIN"
              Old use part=screenTitle "Old masks"
            """;
        // The short id goes to the first Name; the second has to give its path as well. "12" has
        // nothing to translate and "#STALL_AGAIN" is an id already, so both are left out. The
        // number is the line of the text.
        Assert.Equal([("Stall/Title", "Fresh masks", 2), ("Stall/Name", "Somebody", 4), ("Stall/Owl/Name", "Nobody", 7), ("Stall/Old", "Old masks", 9)], Layouts.Texts("Stall.ui", layout));
        // Returning the id itself means that there is no replacement, so the cat keeps "Somebody".
        // It is set before the layout is opened, which is when texts are filled in.
        Layouts.TextOf = id => id == "Stall/Owl/Name" ? "Anybody" : id;
        var root = Open(layout);
        Assert.Equal(("Somebody", "Anybody"), (root.Transform.Find("Cat/Name")!.Object.Get<Label>()!.Text, root.Transform.Find("Owl/Name")!.Object.Get<Label>()!.Text));
    }

    /// <summary>
    /// Mistakes in the text are logged and not thrown, so even a faulty layout must yield at least
    /// one root.
    /// </summary>
    private static SceneObject Open(string text)
    {
        var root = LayoutFile.Of("test.ui", text).Copy()[0];
        World.Active.Take(root);
        root.Enliven();
        return root;
    }

    [Fact]
    public void A_file_fills_its_class_and_each_copy()
    {
        var warnings = new List<string>();
        // Listens before the layout is read, since warnings come while it is parsed and filled.
        Log.Written += (_, text) => warnings.Add(text);
        var first = Open(Everything).Get<LayerShop>()!;
        // The copy's members must point into its own tree, so the checks below run on both, and
        // NotSame rules out a shared frame.
        var second = World.Copy(first);
        Assert.Empty(warnings);
        Assert.NotSame(first.Frame, second.Frame);
        foreach (var shop in new[] { first, second })
        {
            // "first=sell" finds the enum's value in spite of the small letter, "a|b" becomes two
            // words, and the 80 in #ff8000 is 128 of 255.
            Assert.Equal((3, Deed.Sell, "a b", new Vector2(4, 5), new Color(1, 128 / 255f, 0)), (shop.Pages, shop.First, string.Join(' ', shop.Words), shop.Step, shop.Tint!.Value));
            Assert.Same(shop.Transform.Find("Frame")!.Object, shop.Frame);
            Assert.Equal(("Shop \"A\"", 28f), (shop.Title!.Text, shop.Title.Size));
            Assert.Same(shop.Object.Get<Canvas>(), shop.Canvas);
            Assert.Equal(500, shop.Canvas!.Order);
            Assert.Equal(["Take 0", "Take 1", "Take 2"], shop.Lines.Select(l => l.Text));
            // Starts at 10 and adds dx = 176 for each repeat.
            Assert.Equal([10f, 186, 362], shop.Choices.Select(c => c.Transform.AnchoredPosition.X));
            Assert.Equal("Gem", shop.Icons["gem"].Name);
            Assert.Equal(["Ring0", "Ring1"], shop.Parts.Select(p => p.Name));
            // From a ring up through Root and Own to the shop. The parts= at the top names rings
            // that are defined much further down, so names are looked up after the tree is built.
            Assert.All(shop.Parts, p => Assert.Same(shop.Transform, p.Transform.Parent!.Parent!.Parent));

            var side = shop.Context.Players[1];
            Assert.Equal(("Root", "me", 2.5f), (side.Root!.Name, side.NameLabel!.Text, side.Rings[1].Speed));
            // The template is copied into the list as a game would do it, and the copy brings its
            // own filled Entry.
            var row = World.Copy(shop.Prefabs["Row"]!, shop.List!.Content);
            Assert.Equal("row", row.Get<Entry>()!.NameLabel!.Text);
            Assert.True(row.Get<Button>() != null);

            shop.Choices[2].Clicked.Raise();
            // The text in "click=OnDeed(Sell)" is turned into the method's parameter type, here an
            // enum.
            shop.Transform.Find("Frame/Sell")!.Object.Get<Button>()!.Clicked.Raise();
            Assert.Equal(("Choice2", Deed.Sell), (shop.Clicked, shop.Done));
        }
    }

    [Fact]
    public void A_class_without_a_layout_runs()
    {
        var op = World.Load("Menus_Shop");
        // The load is judged after a frame has run.
        Loop.Frame();
        Assert.Null(op.Error);
        var shop = World.Active.Roots[0].Get<LayerShop>()!;
        Assert.Equal("Menus_Shop", shop.Name);
        // With no layout to go by, elements are made up from the class's members and named after
        // them: "Title" from _titleLabel.
        Assert.Equal("Title", shop.Title!.Text);
        Assert.Equal(3, shop.Choices.Length);
        Assert.True(shop.Frame != null && shop.List != null && shop.Canvas != null && shop.Context.Players[1].Rings[1] != null);
        // Component is too general to make something up for, so the array stays empty.
        Assert.Empty(shop.Parts);
        shop.Choices[1].Clicked.Raise();
        // Made-up array elements count from 1, so Choices[1] is called "Choices2".
        Assert.Equal("Choices2", shop.Clicked);
    }

    [Theory]
    [InlineData("Ok buton", "1: there is no widget kind 'buton'; did you mean 'button'?")]
    [InlineData("Ok", "1: 'Ok' needs a kind: Name kind …")]
    [InlineData("Ok node tpo", "1: 'tpo' is no flag, anchor or size")]
    [InlineData("Ok node:LayerShoop", "1: there is no class 'LayerShoop'; did you mean 'LayerShop'?")]
    [InlineData("S layer:LayerShop\n  Ok node -> Choises[0]", "2: LayerShop has no [Scene] member 'Choises'; did you mean 'Choices'?")]
    [InlineData("S layer:LayerShop\n  Ok image -> Signs[Bui]", "2: Signs is a Dictionary`2 and takes no [Bui]")]
    [InlineData("S layer:LayerShop pges=2", "1: 'S' has nothing to set called 'pges'; did you mean 'pages'?")]
    [InlineData("S layer:LayerShop pages=two", "1: pages: 'two' is no number")]
    [InlineData("S layer:LayerShop clicked=two", "1: 'S' has nothing to set called 'clicked'")]
    [InlineData("S layer:LayerShop\n  Ok button click=OnDead(Buy)", "2: no class above has a [SceneCall] method 'OnDead'; did you mean 'OnDeed'?")]
    [InlineData("S layer:LayerShop\n  Ok button click=OnDeed(Bye)", "2: OnDeed doesn't take 'Bye'")]
    [InlineData("S layer:LayerShop\n  TitleLabel image", "2: LayerShop._titleLabel takes a Label, and 'TitleLabel' has none")]
    [InlineData("S layer\n  Row row", "2: no class above keeps templates: name a field for it, '-> field'")]
    [InlineData("S node\n    A node\n  B node", "3: indented by 2 spaces, its neighbours by 4")]
    [InlineData("S node \"text", "1: a quote isn't closed")]
    [InlineData("S use part=menuFram", "1: there is no part 'menuFram'; did you mean 'menuFrame'?")]
    [InlineData("S use part=badge\n  CountLabl \"2\"", "2: 'badge' has no 'CountLabl' inside; did you mean 'CountLabel'?")]
    [InlineData("S use part=badge\n  CountLabel style=haed", "2: there is no text style 'haed'; did you mean 'head'?")]
    [InlineData("S node\n  Ok \"text\"", "2: 'Ok' needs a kind: Name kind …")]
    [InlineData("Rest node\nrepeat 3", "2: 'repeat' needs a line below it, at the same indentation")]
    public void Mistakes_name_their_line(string text, string expected)
    {
        var told = new List<string>();
        // A named function and not a lambda, so that the very same handler can be removed again
        // after Open.
        void Hear(LogLevel level, string line) => told.Add(line);
        Log.Written += Hear;
        Open(text);
        Log.Written -= Hear;
        // The whole message is compared, with file and line in front, as in "test.ui:2: …". Other
        // messages may come along with it.
        Assert.Contains("test.ui:" + expected, told);
    }
}
