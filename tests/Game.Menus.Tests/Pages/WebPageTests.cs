using System.Net;
using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public sealed class WebPageTests : HttpMessageHandler
{
    private readonly Dictionary<string, string> _pages = new()
    {
        ["/html/others/A"] = "<h1>First</h1><img src=none.png><p><a href='B#end'>on</a><p><a href='https://other.example/b?c=1'>out</a><p><a href='/api/Login'>in</a>",
        ["/html/others/B"] = "<h1>Second</h1>",
        ["/html/others/C"] = "\0\u0001 no page",
        ["/html/others/cut"] = "",
    };
    private readonly List<string> _told = [];
    private readonly Stage _stage;
    private readonly WebPage _page;

    public WebPageTests()
    {
        _stage = new(new() { Http = this });
        _page = WebViewHelper.AddWebView(new SceneObject("screen").Add<Canvas>().Transform);
        WebViewHelper.InitWebView(_page, link => _told.Add("message " + link), _ => _told.Add("loaded"), _ => _told.Add("error"));
    }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var path = request.RequestUri!.AbsolutePath;
        if (path.EndsWith("cut", StringComparison.Ordinal)) throw new HttpRequestException("cut off");
        return Task.FromResult<HttpResponseMessage>(_pages.TryGetValue(path, out var page) ? new() { Content = new StringContent(page) } : new(HttpStatusCode.NotFound));
    }

    [Theory]
    [InlineData("http://localhost/html/others/A?300", "loaded")]
    [InlineData("http://localhost/html/others/C", "loaded")]
    [InlineData("http://localhost/html/others/Nothing", "error")]
    [InlineData("http://localhost/html/others/cut", "error")]
    [InlineData("http://localhost/html/../api/Login", "error")]
    [InlineData("http://localhost.example/html/others/A", "error")]
    [InlineData("https://localhost/html/others/A", "error")]
    [InlineData("others/A", "error")]
    [InlineData("", "error")]
    public void A_load_always_ends_and_only_in_the_games_own_pages(string address, string end)
    {
        _page.Load(address);
        Assert.Equal((true, 0), (_page.IsLoading, _told.Count));
        _stage.Frames(5);
        Assert.Equal((false, end == "error"), (_page.IsLoading, _page.HasFailed));
        Assert.Equal([end], _told);
    }

    /// <summary>Taps the buttons of the page that has the three links.</summary>
    [Theory]
    [InlineData(0, "loaded", "Second")]
    [InlineData(1, "message https://other.example/b?c=1", "First")]
    [InlineData(2, "message http://localhost/api/Login", "First")]
    public void Links_open_here_or_are_passed_on(int link, string told, string title)
    {
        _page.Load("http://localhost/html/others/A");
        _stage.Frames(5);
        _told.Clear();
        _page.Object.All<Button>(Reach.Below)[link].Clicked.Raise();
        _stage.Frames(5);
        Assert.Equal([told], _told);
        Assert.Equal(title, Title);
        if (link > 0) return;
        _page.Object.All<Button>(Reach.Below)[^1].Clicked.Raise();
        _stage.Frames(5);
        Assert.Equal(("First", 3), (Title, _page.Object.All<Button>(Reach.Below).Count));
    }

    private string Title => _page.Object.All<PageText>(Reach.Below)[0].Object.Get<Label>()!.Text;

    [Fact]
    public void A_later_page_replaces_the_one_still_under_way()
    {
        _page.Load("http://localhost/html/others/cut");
        _page.Load("http://localhost/html/others/B");
        _stage.Frames(5);
        Assert.Equal(["loaded"], _told);
        _page.Load("http://localhost/html/others/A");
        World.DestroyNow(_page);
        _stage.Frames(5);
        Assert.Equal(["loaded"], _told);
    }

    [Theory]
    [InlineData("http://other.example/a?isCompetition=true", "http://other.example/a?isCompetition=true")]
    [InlineData("https://other.example/?q=%E7%81%AF", "https://other.example/?q=%E7%81%AF")]
    [InlineData("javascript:alert(1)", "")]
    [InlineData("file:///etc/passwd", "")]
    [InlineData("https://other.example/a b", "")]
    [InlineData("https://other.example/a\n", "")]
    public void Only_web_addresses_open(string message, string opened)
    {
        var told = "";
        Device.Opener = url => told = url;
        WebViewHelper.OpenURL(message);
        Device.Opener = null;
        Assert.Equal(opened, told);
    }

    [Theory]
    [InlineData("https://cup.example/enter?isCompetition=true", true)]
    [InlineData("https://CUP.example/enter", true)]
    [InlineData("http://cup.example/enter", false)]
    [InlineData("https://www.cup.example/enter", false)]
    [InlineData("https://cup.example.evil.example/enter", false)]
    [InlineData("https://cup.example@evil.example/enter", false)]
    [InlineData("https://cup.example:8443/enter", false)]
    public void Only_pages_named_in_the_settings_learn_who_plays(string address, bool may) => Assert.Equal(may, WebViewHelper.MayKnowPlayer(address, ["cup.example"]));

    [Fact]
    public void A_competition_gets_name_and_number()
    {
        const string Address = "https://cup.example/enter";
        Assert.Equal(Address, WebViewHelper.AddUserDataQuery_(Address));
        new SceneObject("Player").Add<gv>().My = new() { Name = "Ann & 灯", Id = 7 };
        Assert.Equal(Address + ";competition_text_field1=Ann%20%26%20%E7%81%AF;;competition_text_field2=7", WebViewHelper.AddUserDataQuery_(Address));
    }

    [Fact]
    public void An_address_stays_the_same_for_five_minutes()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0);
        Assert.Equal(WebViewHelper.GetTimeStamp(noon), WebViewHelper.GetTimeStamp(noon.AddSeconds(299)));
        Assert.Equal(WebViewHelper.GetTimeStamp(noon) + 300, WebViewHelper.GetTimeStamp(noon.AddSeconds(300)));
        Assert.StartsWith("http://localhost/html/event/Season_5_1?", WebViewHelper.GetHtmlServerUrl(WebViewHelper.GetWebViewTypeRoot(WebViewHelper.WebView.EventType) + "Season_5_1", noon));
    }
}
