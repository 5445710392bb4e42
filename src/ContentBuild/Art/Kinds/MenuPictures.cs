namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What menus show beside icons and panels: sprites by subject, as in "solo@star", and pictures that fill a screen, as in "texture=place_door".
/// Each lies in a bundle of its own, which opens with the screens that name it. A new one is a row here.
/// </summary>
public sealed class MenuPictures() : Painting("Art/Menus")
{
    private static readonly Dictionary<string, Func<Workshop, IEnumerable<Drawing>>> Atlases = new()
    {
        ["menu"] = StageEdges.All,
        ["award"] = AwardArt.Awards,
        ["cardback"] = PackArt.Backs,
        ["cast"] = TheatreArt.Cast,
        ["clans"] = ClansArt.All,
        ["daily"] = DailyArt.All,
        ["decks"] = DecksArt.All,
        ["fever"] = MomentArt.Fever,
        ["foldlamp"] = MomentArt.FoldLamps,
        ["ladder"] = AwardArt.Ladder,
        ["moment"] = MomentArt.Boss,
        ["pack"] = PackArt.All,
        ["packlight"] = PackArt.Lamps,
        ["people"] = PeopleArt.All,
        ["post"] = PostArt.All,
        ["season"] = SeasonArt.All,
        ["seasonevent"] = w => SeasonArt.SpecialDice().Concat(MomentArt.Rates(w)),
        ["shadow"] = w => PeopleArt.Shadows(w.Book),
        ["solo"] = SoloArt.All,
        ["theatre"] = TheatreArt.Things,
        ["town"] = SeasonArt.Town,
        ["titlefold"] = TitleArt.Flaps,
    };

    /// <summary>Sheets that layouts move by themselves.</summary>
    private static readonly Dictionary<string, Func<Workshop, IEnumerable<Drawing>>> Textures = new()
    {
        ["title"] = TitleArt.All,
        ["pack_market"] = w => PackArt.OnSale(w, "market"),
        ["pack_ticket"] = w => PackArt.OnSale(w, "ticket"),
        ["pack_lamp"] = w => PackArt.OnSale(w, "lamp"),
        ["pack_tide"] = w => PackArt.OnSale(w, "tide"),
        ["pack_bark"] = w => PackArt.OnSale(w, "bark"),
        ["pack_leaves"] = w => PackArt.OnSale(w, "leaves"),
        ["season_sheet"] = SeasonArt.Unfolded,
        ["popup_11201051"] = w => PopUpCard.All(w, "11201051"),
    };

    private static readonly Dictionary<string, Func<Workshop, Easel>> Places = new()
    {
        ["place_door"] = w => Place(w, PeopleArt.Door),
        ["place_playhouse"] = w => Place(w, PeopleArt.Playhouse),
        ["place_stall"] = w => PackStall.Draw(w.Book),
        ["place_table"] = w => Place(w, PeopleArt.Table),
        ["place_topstreet"] = w => TheatreArt.TopStreet(w.Book),
        ["room_evening"] = w => EveningRoom.Draw(w.Book),
        ["season_table"] = SeasonArt.Table,
        ["title_stage"] = w => TitleArt.Stage(w.Book),
        ["title_card1"] = w => w.Cards.Card(w.Book.Cards["11101011"]),
        ["title_card2"] = w => w.Cards.Card(w.Book.Cards["71000041"]),
        ["title_card3"] = w => w.Cards.Card(w.Book.Cards["31201011"]),
        ["title_card4"] = w => w.Cards.Card(w.Book.Cards["21101071"]),
        ["title_card5"] = w => w.Cards.Card(w.Book.Cards["11101031"]),
    };

    /// <summary>Pictures that come with the program, since they are needed before the first download: what frames every menu, the title, and cards to look at meanwhile.</summary>
    private static readonly string[] Shipped =
    [
        "menu", "title", "title_stage", "titlefold", "title_card1", "title_card2", "title_card3", "title_card4", "title_card5",
    ];

    public override IEnumerable<Unit> Units(string content) => Atlases.Keys.Concat(Textures.Keys).Concat(Places.Keys).Select(name => new Unit(name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        var (name, isShipped) = (unit.Name, Shipped.Contains(unit.Name));
        var bundle = isShipped ? Pack.Boot : "menus/" + name;
        if (Atlases.TryGetValue(name, out var sprites))
        {
            if (isShipped) pack.Atlas(bundle, name, [.. sprites(workshop)]);
            else pack.SoftAtlas(bundle, name, [.. sprites(workshop)]);
        }
        else if (Textures.TryGetValue(name, out var pictures))
        {
            foreach (var picture in pictures(workshop))
                if (isShipped) pack.Texture(bundle, picture);
                else pack.SoftTexture(bundle, picture);
        }
        else
        {
            using var place = Places[name](workshop);
            pack.Jpeg(bundle, name, place.Jpeg());
        }
    }

    private static Easel Place(Workshop w, Action<SkiaSharp.SKCanvas, ArtBook> paint)
    {
        var easel = new Easel(1280, 2272);
        easel.Canvas.Scale(2);
        paint(easel.Canvas, w.Book);
        return easel;
    }
}
