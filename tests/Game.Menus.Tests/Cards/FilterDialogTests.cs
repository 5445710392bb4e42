using Sixfold.Game.Boot;

namespace Sixfold.Game.Menus.Tests;

public class FilterDialogTests
{
    private const int Opened = 20;
    private readonly Stage _stage = new();

    public FilterDialogTests()
    {
        Managers.Stand();
        Layouts.FromSources = true;
    }

    [Theory]
    [InlineData("", "0,0,False,3000,0,,False")]
    [InlineData("RarityFS RarityC RarityR RarityRR", "15,0,False,3000,0,,False")]
    [InlineData("RarityFS RarityC RarityR RarityRR RarityRRR", "0,0,False,3000,0,,False")] // all of them mean the same as none
    [InlineData("RarityC RarityC", "0,0,False,3000,0,,False")]
    [InlineData("Regular Regular", "0,2,False,3000,0,,False")]                             // only "all" leads back
    [InlineData("Sp RegularOrSp", "0,0,False,3000,0,,False")]
    [InlineData("power=0", "0,0,True,13000,0,,False")]
    [InlineData("power=0 is=2", "0,0,False,13000,2,,False")]
    [InlineData("power=10 is=2", "0,0,True,3000,2,,False")]
    [InlineData("RarityC power=4 AllPower", "2,0,False,3000,0,,False")]
    [InlineData("RarityC power=4 Reset", "0,0,False,3000,0,,True")]
    public void What_the_card_filter_answers(string does, string answer)
    {
        var dialog = Open<LayerCardMenuFilter>("CardMenu_Filter");
        var result = new ResultMenuDialog();
        dialog.Initialize([result, null, new FilterArgv()]);
        Tick(dialog, Opened);
        var lists = dialog.Object.All<Dropdown>(Reach.Below);
        foreach (var word in does.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("Decide"))
        {
            if (word.Split('=') is [var list, var place]) lists.First(l => l.Name == (list == "is" ? "Comparison" : "Power")).Value = int.Parse(place);
            else dialog.OnClickedButton(word);
            Tick(dialog, 1);
        }

        Assert.Equal(answer, result.ResultInputDialogText);

        // It opens again as it was left, unless it is asked to start over.
        dialog.Initialize([result, null, new FilterArgv(false)]);
        Tick(dialog, Opened);
        dialog.OnClickedButton("Decide");
        Tick(dialog, 1);
        Assert.Equal(answer.Replace(",True", ",False"), result.ResultInputDialogText.Replace(",True", ",False"));
    }

    [Theory]
    [InlineData("", "2019,1,2026,8,0,")]
    [InlineData("StartYear=3", "2022,1,2026,8,1,")]
    [InlineData("EndYear=1 StartYear=4 StartMonth=11", "2023,12,2023,13,1,")]
    [InlineData("StartYear=3 AllDateCondition", "2019,1,2026,8,0,")]
    public void What_the_deck_filter_answers(string does, string answer)
    {
        Director.SetStartupTime(new(2026, 7, 15));
        var dialog = Open<LayerCardMenuCustomFilter>("CardMenu_CustomFilter");
        var result = new ResultMenuDialog();
        dialog.Initialize([result, null, true]);
        Tick(dialog, Opened);
        foreach (var word in does.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("Decide"))
        {
            if (word.Split('=') is [var list, var place]) dialog.Object.All<Dropdown>(Reach.Below).First(l => l.Name == list).Value = int.Parse(place);
            else dialog.OnClickedButton(word);
            Tick(dialog, 1);
        }

        Assert.Equal(answer, result.ResultInputDialogText);
    }

    private T Open<T>(string name) where T : Component
    {
        World.Load(name);
        _stage.Frames();
        return World.Find<T>(hidden: true)!;
    }

    private void Tick(SceneLayerBase dialog, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            dialog.OnTickFrame();
            _stage.Frames();
        }
    }
}
