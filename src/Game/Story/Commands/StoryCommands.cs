using Client.Scenes.Adventure;
using Client.Scenes.Menus;

namespace Scenario;

/// <summary>From here on, a skip leads to this section.</summary>
public sealed class AdvCustomCommandSetSkip(ScenarioRow row) : ScenarioCommand("SetSkip", row)
{
    public override void DoCommand(ScenarioEngine engine) => ModelAdventure.SkipTargetNo = (int)Row.Number(Cell.Arg1, 0);
}

/// <summary>The viewer's log button appears.</summary>
public sealed class AdvCustomCommandShoLogButton(ScenarioRow row) : ScenarioCommand("ShowLogButton", row)
{
    public override void DoCommand(ScenarioEngine engine) => ModelAdventure.ShowLogButton = true;
}

/// <summary>Several characters say a line together.</summary>
public sealed class AdvCustomCommandMultiCharacterText(ScenarioRow row) : ScenarioCommand("MultiCharacterText", row)
{
    private readonly CharacterInfo _characterInfo = new(row);

    public override void DoCommand(ScenarioEngine engine)
    {
        engine.Page.MultiLipSync = [.. new[] { Row[Cell.Arg2], Row[Cell.Arg3], Row[Cell.Arg4] }.Where(label => label != "")];
        engine.Page.CharacterInfo = _characterInfo;
    }

    public override string[] GetExtraCommandIdArray(ScenarioCommand? next) => Row[Cell.Text] != "" || Row[Cell.PageCtrl] != "" ? ["Text"] : [];
}

/// <summary>Waits until the screen around the story has asked for the player's name.</summary>
public sealed class AdvCustomCommandInputNameDialog(ScenarioRow row) : ScenarioCommand("InputNameDialog", row)
{
    public override void DoCommand(ScenarioEngine engine) => TutorialManager.ShowAdventureNameDialog = true;
    public override bool Wait(ScenarioEngine engine) => TutorialManager.ShowAdventureNameDialog;
}
