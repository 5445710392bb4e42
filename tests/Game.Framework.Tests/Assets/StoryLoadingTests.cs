using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests.Assets;

public class StoryLoadingTests
{
    private const int Second = 30;
    private static readonly long[] Cards = [1234567891, 4321];

    [Fact]
    public void A_long_wait_for_a_story_shows_cards()
    {
        var downloads = new Downloads();
        Managers.Stand();
        foreach (var card in Cards) downloads.Add(GameData.UnitIdToCardAssetBundleName(card), [new BundleEntry(GameData.UnitIdToCardTextureName(card), "texture", PictureForms.Write(1, 1, new byte[4], []))]);
        downloads.Open();
        var tips = new MiddleDownloadTipsTable();
        tips.Records.AddRange(Cards.Select((card, i) => new MiddleDownloadTipsRecord { Id = i + 1, UnitId = card }));
        GameData.SetLocalDatabase(new DataAsset(tips) { Name = "middledownloadtipstable" });
        var screen = new SceneObject("Waiting").Add<UIAdventureLoading>();
        var body = new SceneObject("Body", screen.Transform) { Active = false };
        screen.LoadingCanvas = body.Add<Group>();
        for (var begin = screen.CoSetupLoading(new SceneObject("Root").Add<TaskManager>()); begin.MoveNext();) { }

        Wait(Second);
        Assert.False(body.Active);
        Wait(Second);
        Assert.Equal((true, Cards.Length), (body.Active, screen.ViewUnitIds.Count));
        var first = screen.CurrentViewIndex;
        screen.OnClickedNextUnitInfo();
        Wait(Second);
        Assert.NotEqual(first, screen.CurrentViewIndex);

        void Wait(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                downloads.Tick();
                screen.OnUpdate(1f / Second);
            }
        }
    }
}
