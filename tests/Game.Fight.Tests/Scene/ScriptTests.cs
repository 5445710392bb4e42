using Client.DataModel.Tables;
using Sixfold.Game.FightLab;
using Steps = Client.Scenes.Fight.AdditionalDisplayStep;

namespace Sixfold.Tests.Fight;

/// <summary>Scripts over a fight: what begins a sub-step, what ends it, and what the fighters of a story say.</summary>
public class ScriptTests
{
    private static readonly List<StoryFightTalkRecord> NoTalks = [];

    /// <summary>Sub-steps with the point that starts each and how often it must have been passed; the fight's reports; the sub-step that starts.</summary>
    [Theory]
    [InlineData("MainPhase_Start 2", "MainPhase_Start", -1)]
    [InlineData("MainPhase_Start 2", "MainPhase_Start MainPhase_Start", 0)]
    [InlineData("MainPhase_Start 2", "MainPhase_Start MainPhase_Start MainPhase_Start", -1)]
    [InlineData("MainPhase_Start 1 | None 0 | MainPhase_End 1", "MainPhase_Start MainPhase_End", 2)]
    [InlineData("DamageCheck_Start 1", "DamageCheck_Start", 0)]
    [InlineData("AutoAbility_Start 1", "AutoAbility_Start", -1)]
    [InlineData("Invoke_Start 1", "Invoke_Start", 0)]
    public void A_point_begins_its_sub_step(string script, string reports, int begins)
    {
        var screen = Screen(Training(), [.. script.Split(" | ").Select(SubStep)]);
        foreach (var report in reports.Split(' ')) Report(screen, report);
        Assert.Equal(begins, screen.StartSubStepIndex);
    }

    [Theory]
    [InlineData("TimeAdvance", "1", "", 0.4, false)]
    [InlineData("TimeAdvance", "1", "", 1.2, true)]
    [InlineData("TimeAdvance", "soon", "", 0.2, true)]
    [InlineData("ProgressNext", "MainPhase_Start", "", 0.2, true)]
    [InlineData("ProgressNext", "MainPhase_End", "MainPhase_End", 0.2, true)]
    [InlineData("ProgressNext", "Never", "MainPhase_End", 3, false)]
    [InlineData("ProgressNext", "Never", "phase", 0.2, true)]
    [InlineData("Programmable", "call_end", "phase", 0.2, true)]
    [InlineData("Programmable", "call_end", "event call", 1, false)]
    [InlineData("Programmable", "call_end", "event call_end", 0.3, true)]
    [InlineData("ButtonPushed", "Next", "button Camera", 1, false)]
    [InlineData("ButtonPushed", "Next", "button Next", 0.3, true)]
    [InlineData("TapToScreen", "", "", 5, false)]
    [InlineData("TapToScreen", "", "auto", 1, false)]
    [InlineData("TapToScreen", "", "auto", 2.5, true)]
    public void A_sub_step_ends_when_what_it_waits_for_has_happened(string wait, string arg, string happens, double seconds, bool ends)
    {
        var step = SubStep("MainPhase_Start 1");
        (step.WaitType, step.WaitArg) = (Enum.Parse<Steps.WaitType>(wait), arg);
        var lab = Training();
        var screen = Screen(lab, [step]);
        Report(screen, "MainPhase_Start");
        Run(lab, screen, 0.3);
        if (happens.StartsWith("event ", StringComparison.Ordinal)) screen.ProgrammableWaitEnd(happens[6..], NoTalks);
        else if (happens.StartsWith("button ", StringComparison.Ordinal)) lab.Model.SetMenuButtonId(Enum.Parse<MenuButtonId>(happens[7..]));
        else if (happens == "phase") lab.Fight.SetFightPhase(FightPhase.End);
        else if (happens == "auto") lab.Model.RequestAutoMode(true);
        else if (happens != "") Report(screen, happens);
        Run(lab, screen, seconds);
        Assert.Equal((!ends, ends), (screen.IsRunning, lab.Model.TickEnabled));
    }

    /// <summary>Piles show only their top card: looking for a card further down must not create one.</summary>
    [Fact]
    public void Pointers_follow_only_cards_that_are_shown()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=3 soul=1 drop=1,2 bind=1 hand=1 | P2 S=3");
        var (player, model) = (lab.Fight.P1, lab.Model);
        Assert.All(player.SoulUnits.Concat(player.BindUnits).Append(player.DropUnits[0]), unit => Assert.Null(model.FindShownCard(unit.UniqueId)));
        Assert.All(player.HandUnits.Append(player.SpearheadUnit!), unit => Assert.Same(unit, model.FindShownCard(unit.UniqueId)?.Unit));
    }

    /// <summary>The lead units fight; "card" is a lab card, given by its grade.</summary>
    [Theory]
    [InlineData("Type=None Damage=5", "P1 S=3 | P2 S=3", true)]
    [InlineData("Type=Nonsense", "P1 S=3 | P2 S=3", false)]
    [InlineData("Type=Attack card=3", "P1 S=3 | P2 S=2", true)]
    [InlineData("Type=Attack card=2", "P1 S=3 | P2 S=2", false)]
    [InlineData("Type=Attack Arg01=2", "P1 S=1 | P2 S=2", false)]
    [InlineData("Type=SHAttack", "P1 S=3 | P2 S=2", true)]
    [InlineData("Type=FinalAttack card=3", "P1 S=3 | P2 S=2 dmg=1,1,1,1,1 lib=1", true)]
    [InlineData("Type=FinalAttack card=3", "P1 S=3 | P2 S=2 dmg=1,1,1,1 lib=1", false)]
    [InlineData("Type=FinalAttack card=3", "P1 S=3 | P2 S=2 dmg=1,1,1,1,1 lib=3h", false)]
    [InlineData("Type=NoDamageAttack", "P1 S=1 | P2 S=3", true)]
    [InlineData("Type=NoDamageAttack", "P1 S=3 | P2 S=1", false)]
    [InlineData("Type=Hand card=2", "P1 S=3 hand=1,2 | P2 S=3", true)]
    [InlineData("Type=Hand card=2 TypeTarget=Oppo", "P1 S=3 hand=1,2 | P2 S=3", false)]
    [InlineData("Type=NotHand card=2", "P1 S=3 hand=1,2 | P2 S=3", false)]
    [InlineData("Type=Soul card=1", "P1 S=3 soul=1 | P2 S=3", true)]
    [InlineData("Type=OpenCard card=3", "P1 S=3 hand=1 | P2 S=3", true)]
    [InlineData("Type=ConsumedCard card=2", "P1 S=3 drop=2 | P2 S=3", true)]
    [InlineData("Type=NotHave card=2", "P1 S=3 drop=2 | P2 S=3", true)]
    [InlineData("Type=NotInDeck card=2", "P1 S=3 drop=2 | P2 S=3", false)]
    [InlineData("Type=SH card=3 Damage=2", "P1 S=3 dmg=1,1 | P2 S=3", true)]
    [InlineData("Type=SH card=3 Damage=2", "P1 S=3 dmg=1 | P2 S=3", false)]
    [InlineData("Type=IsDone Arg00=2", "P1 S=3 | P2 S=3", true)]
    [InlineData("Type=TriggerHeal", "P1 S=3 | P2 S=3", false)]
    [InlineData("Type=None Target=Oppo", "P1 S=3 | P2 S=3", false)]
    [InlineData("Type=None Target=Player", "P1 S=3 | P2 S=3", true)]
    [InlineData("Type=None Turn=2", "turn=3 P1 S=3 | P2 S=3", false)]
    [InlineData("Type=None Turn=102", "turn=3 P1 S=3 | P2 S=3", true)]
    [InlineData("Type=None Flag=4", "P1 S=3 | P2 S=3", false)]
    [InlineData("Type=None CharId=6200101 CheckSkinNo=1,3 OnlySkin=true", "P1 S=3 | P2 S=3", true)]
    [InlineData("Type=None CharId=6200101 CheckSkinNo=1,3 OnlySkin=false", "P1 S=3 | P2 S=3", false)]
    [InlineData("Type=None CharId=6200102 CheckSkinNo=1 OnlySkin=false", "P1 S=3 | P2 S=3", false)]
    public void A_talk_waits_for_its_moment(string talk, string position, bool isSaid)
    {
        var screen = Screen(Story(position), [SubStep("None 0")]);
        Assert.Equal(isSaid, screen.ReadStoryTalk("MainPhase_Start", [Talk(talk)]) != null);
    }

    /// <summary>The first talk whose moment has come is chosen, and each is said once; one that has been said doesn't make way for a later one.</summary>
    [Theory]
    [InlineData("StoryCount=0 / StoryCount=1", "0 1 -")]
    [InlineData("StoryCount=1 Flag=0 / StoryCount=0", "0 1 -")]
    [InlineData("StoryCount=1 / StoryCount=0", "1 - -")]
    public void Each_step_is_said_once(string talks, string said)
    {
        var screen = Screen(Story("P1 S=3 | P2 S=3"), [SubStep("None 0")], [SubStep("None 0")]);
        List<StoryFightTalkRecord> table = [.. talks.Split(" / ").Select(talk => Talk("Type=None " + talk))];
        Assert.Equal(said, string.Join(' ', said.Split(' ').Select(_ =>
            screen.ReadStoryTalk("MainPhase_Start", table) is { } step ? $"{screen.StepInfo!.Steps.FindIndex(s => s.SubSteps.Contains(step))}" : "-")));
    }

    /// <summary>The fight continues behind the talk: the next points don't interrupt it, and the next talk follows at once.</summary>
    [Fact]
    public void What_is_to_be_said_is_said()
    {
        var lab = Story("P1 S=3 | P2 S=3");
        var inPassing = new Steps.SubStep { WaitType = Steps.WaitType.TimeAdvance, WaitArg = "3", PauseFight = false, BlockRayCast = false };
        var screen = Screen(lab, [inPassing], [SubStep("None 0")]);
        List<StoryFightTalkRecord> talks = [Talk("Type=None StoryCount=0"), Talk("Type=None StoryCount=1")];
        Pass(TurnProgressId.MainPhase_Start, TurnProgressId.MainPhase_Check1);
        Run(lab, screen, 1);
        Assert.Equal((true, true, true), (screen.IsRunning, screen.IsTalkInPassing, lab.Model.TickEnabled));

        Pass(TurnProgressId.MainPhase_Start, TurnProgressId.MainPhase_Check1);
        Run(lab, screen, 0.5);
        Assert.Equal((true, false, false), (screen.IsRunning, screen.IsTalkInPassing, lab.Model.TickEnabled));

        void Pass(params TurnProgressId[] points)
        {
            foreach (var point in points) screen.Trigger(point, talks);
        }
    }

    private static LabFight Training() => new(LabFight.Begin(), LabFight.Settings());

    private static LabFight Story(string position)
    {
        var settings = Fixture.Empty();
        settings.FightType = FightType.Story;
        var lab = new LabFight(LabFight.Begin(), settings);
        Fixture.Place(lab.Fight, position, (grade, kind) => GameData.UnitTable![LabCards.Id(grade, kind)]!);
        lab.Fight.AttackContext.SetOffenceUnit(lab.Fight.P1.SpearheadUnit);
        lab.Fight.AttackContext.SetDefenceUnit(lab.Fight.P2.SpearheadUnit);
        return lab;
    }

    private static LayerAdditionalDisplay Screen(LabFight lab, params List<Steps.SubStep>[] steps)
    {
        var screen = new SceneObject("Screen").Add<LayerAdditionalDisplay>();
        screen.Initialize([lab.Model]);
        screen.StepInfo = new SceneObject("Steps").Add<Steps>();
        screen.StepInfo.Steps.AddRange(steps.Select(subSteps => new Steps.Step { SubSteps = subSteps }));
        return screen;
    }

    private static void Run(LabFight lab, LayerAdditionalDisplay screen, double seconds)
    {
        for (var frames = (int)Math.Round(seconds / 0.1); frames > 0; frames--)
        {
            if (screen.IsRunning) screen.Tick();
            lab.Stage.Frames();
        }
    }

    private static void Report(LayerAdditionalDisplay screen, string point)
    {
        if (Enum.TryParse(point, out TurnProgressId turn)) screen.Trigger(turn, NoTalks);
        else if (Enum.TryParse(point, out CheckProgressId check)) screen.Trigger(check, NoTalks);
        else screen.Trigger(Enum.Parse<AbilityProgressId>(point), NoTalks);
    }

    private static Steps.SubStep SubStep(string text)
    {
        var (point, passed) = (text.Split(' ')[0], int.Parse(text.Split(' ')[1]));
        return Enum.TryParse<TurnProgressId>(point, out _) ? new() { ProgressId = point, ProgressPassed = passed }
            : Enum.TryParse<CheckProgressId>(point, out _) ? new() { CheckProgressId = point, CheckProgressPassed = passed }
            : new() { AbilityProgressId = point, AbilityProgressPassed = passed };
    }

    private static StoryFightTalkRecord Talk(string text)
    {
        var talk = new StoryFightTalkRecord { StartPhase = "MainPhase_Start", Target = "Both", TypeTarget = "Player", Flag = -1 };
        foreach (var word in text.Split(' '))
        {
            var (key, value) = (word.Split('=')[0], word.Split('=')[1]);
            if (key == "card") talk.Arg00 = LabCards.Id(int.Parse(value), 0);
            else if (typeof(StoryFightTalkRecord).GetField(key) is { } field) field.SetValue(talk, Convert.ChangeType(value, field.FieldType, null));
            else throw new FormatException(word);
        }

        return talk;
    }
}
