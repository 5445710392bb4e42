using Scenario;
using Sixfold.Engine;
using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Desktop;

[Command("story", "FILE [--page N] [--sheet OUT]: plays a story of content/story in a window, from page N on; --sheet puts all its pages on one sheet instead")]
public static class StoryCommand
{
    private const int Columns = 8;
    /// <summary>Seconds until everybody is in place and the text is there.</summary>
    private const float Settles = 0.9f;

    public static int Run(Options o)
    {
        if (!File.Exists(o.Word(0)))
        {
            o.Out.WriteLine($"There is no file {o.Word(0)}");
            return 2;
        }

        (SceneGalleryStory.File, SceneGalleryStory.Page) = (Path.GetFullPath(o.Word(0)), o.Int("page", 0));
        if (o["sheet"] is { } sheet) return Sheet(o, sheet);
        Play.FirstScene = "Gallery_Story";
        return Play.Run(o);
    }

    private static int Sheet(Options o, string file)
    {
        using var studio = new Studio(o);
        if (!studio.Load("Gallery_Story") || !studio.Until("the story", () => IsOver || Engine is { Booting: false, Page.IsOpen: true })) return 1;
        studio.Pages(Next, file, Columns);
        foreach (var problem in World.Find<SceneGalleryStory>()?.Problems ?? []) o.Out.WriteLine(problem);
        return World.Find<SceneGalleryStory>()?.Problems.Count == 0 ? 0 : 1;

        // The next page as it looks when it has been read; false after the last one.
        bool Next(int page)
        {
            if (page > 0)
            {
                Engine!.OnClickedPage();
                studio.Wait(0.1f);
            }

            if (!studio.Until("the next page", () => IsOver || Engine!.Page.IsOpen) || IsOver) return false;
            studio.Wait(Settles);
            if (Engine!.Page.IsTyping) Engine.OnClickedPage();
            studio.Wait(0.1f);
            return true;
        }
    }

    private static ScenarioEngine? Engine => World.Find<ScenarioEngine>();
    private static bool IsOver => World.Find<SceneGalleryStory>()?.IsDone == true;
}
