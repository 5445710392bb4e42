using System.Collections;
using System.Numerics;
using Client.DataModel.Tables;
using Plinth.Media.Middleware;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>How long animations hold up a fight, and what they leave behind.</summary>
public class ShowTests
{
    private const string Field = "P1 S=3 | P2 S=3 R1=1 R2=1";

    private sealed class Probe : CommandBase
    {
        public override CommandId Id => CommandId.EOC;
        public IEnumerator Strike(ModelFight model, UnitContext offence, CardNodes?[] defences) => CoAttackVFXLaunch(model, offence, defences);
        public IEnumerator Film(ModelFight model, string path, Func<int, bool> goesOn) => CoFilm(model, path, goesOn);
    }

    /// <summary>Several targets are struck in quick succession; a missing one takes no time.</summary>
    [Theory]
    [InlineData("blow", 1, 0)]
    [InlineData("blow", 3, 0.9f)]
    [InlineData("unknown", 3, 0)]
    public void Targets_are_struck_in_turn(string effect, int targets, float seconds)
    {
        var lab = Fixture.Read(LabFight.Begin(), Field);
        var table = new AttackVFXTable();
        table.Append([new() { Id = 0, Name = effect }]);
        GameData.AddLocalDatabase(new DataAsset(table) { Name = table.PackedName });
        var template = new SceneObject("blow");
        template.Add<VFXAttackObject>();
        lab.Model.AddPrefab(template);

        var cards = Enumerable.Range(1, targets).Select(circle => lab.Fight.P2.GetCircleCardAt((CircleId)circle)).ToArray();
        Assert.Equal(seconds, Seconds(lab, new Probe().Strike(lab.Model, lab.Fight.P1.SpearheadUnit!, cards)), 0.45f);
    }

    [Theory]
    [InlineData("mana/gallery", 1000, true)]
    [InlineData("mana/gallery", 5, true)]
    [InlineData("mana/missing", 1000, false)]
    public void Films_give_the_screen_back(string path, int skipAt, bool plays)
    {
        var lab = Fixture.Read(LabFight.Begin(), Field);
        var screen = new SceneObject("Film");
        screen.Add<Film>();
        lab.Model.MainLayerContext!.MovieYuv = screen.Add<MoviePlayer>();
        (screen.Transform.AnchoredPosition, screen.Transform.SizeDelta, screen.Active) = (new(3, 4, 0), new(50, 60), false);

        var last = -1;
        lab.Run(new Probe().Film(lab.Model, path, frame => (last = frame) < skipAt));
        Assert.Equal(plays, last >= Math.Min(skipAt, 5));
        Assert.Equal((new Vector3(3, 4, 0), new Vector2(50, 60), false), (screen.Transform.AnchoredPosition, screen.Transform.SizeDelta, screen.Active));
        Assert.True(lab.Model.MainLayerContext.MovieYuv.HasStopped);
    }

    private static float Seconds(LabFight lab, IEnumerator routine)
    {
        var before = Clock.SinceStart;
        lab.Run(routine);
        return (float)(Clock.SinceStart - before);
    }
}
