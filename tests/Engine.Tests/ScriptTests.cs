namespace Sixfold.Engine.Tests;

public class ScriptTests
{
    private readonly Stage _stage = new();

    private static void Build()
    {
        var root = new SceneObject("Page");
        root.Add<Canvas>();
        var dialog = new SceneObject("Dialog", root.Transform);
        var frame = new SceneObject("Frame", dialog.Transform);
        for (var i = 0; i < 3; i++) Button(frame, "Row", 0, i * 100);
        Button(frame, "Ok", 0, -100).Clicked.Add(() => dialog.Active = false);
        Button(frame, "Covered", 0, -250);
        Button(root, "Above", 0, -250);
        Button(frame, "Locked", 0, -400).Interactable = false;
    }

    private static Button Button(SceneObject parent, string name, float x, float y)
    {
        var o = new SceneObject(name, parent.Transform);
        o.Transform.AnchoredPosition = new(x, y, 0);
        o.Transform.SizeDelta = new(200, 80);
        o.Add<TouchArea>();
        return o.Add<Button>();
    }

    [Fact]
    public void A_script_taps_waits_and_repeats()
    {
        World.Register("Page", Build);
        Assert.Equal("open Page\ntap Dialog/Row[2]\ntap Dialog/Row[2]\nround 1: ", _stage.Play("""
            open Page   # a comment
            repeat 2
              tap Dialog/Row[2]
            end
            counts
            """).Split("objects")[0]);
        _stage.Play("tap Ok\nuntil Dialog gone\nwait 0.1\nopen Nowhere fails\nexpect Above");
    }

    [Theory]
    [InlineData("tap Dialog/Okay", "there is no 'Dialog/Okay'; Dialog holds Frame/Row, Frame/Ok, Frame/Covered, Frame/Locked")]
    [InlineData("tap Covered", "is covered by Page/Above")]
    [InlineData("tap Locked", "Frame/Locked is not interactable")]
    [InlineData("expect Ok gone", "Page/Dialog/Frame/Ok is still there")]
    [InlineData("open Nowhere", "There is no scene 'Nowhere'")]
    [InlineData("jump Ok", "there is no such word")]
    [InlineData("wait long", "'long' is no number")]
    [InlineData("repeat", "how often?")]
    [InlineData("include nowhere.txt", "there is no file nowhere.txt")]
    public void Failures_name_file_line_and_reason(string line, string reason)
    {
        Build();
        var failure = Assert.Throws<ScriptFailure>(() => _stage.Play("\n" + line, "a.txt")).Message;
        Assert.StartsWith("a.txt:2: " + line + ": ", failure);
        Assert.Contains(reason, failure);
    }

    [Theory]
    [InlineData("off", 0, 200)]
    [InlineData("2", 2, 200)]
    [InlineData("never", 5, 0)]
    public void Answers_take_as_long_as_a_script_wants(string slow, int seconds, int code)
    {
        _stage.Host.Http = new Echo();
        _stage.Play("slow " + slow);
        var (reply, begun) = (Web.Get("http://localhost/", seconds: 5), Clock.SinceStart);
        while (!reply.Done) _stage.Frames();
        Assert.Equal((seconds, code), ((int)Math.Round(Clock.SinceStart - begun), reply.Result!.Code));
    }

    [Fact]
    public void Errors_of_the_game_fail_a_script()
    {
        Build();
        Clock.After(null, 0.1f, () => Wait.Done(this, "nothing", false, 0));
        Assert.Contains("Gave up waiting for nothing", Assert.Throws<ScriptFailure>(() => _stage.Play("wait 1")).Message);
    }

    private sealed class Echo : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) => Task.FromResult(new HttpResponseMessage());
    }
}
