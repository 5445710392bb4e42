using Client.Scenes.Menus;
using Client.Scenes.Menus.SeasonEvent;
using Scenario;

namespace Sixfold.Game;

/// <summary>Plays the season's board at random. The board compares its own count with the server's after each roll, so this tests both.</summary>
internal static class RollWord
{
    /// <summary>Frames between two touches: dialogs have to open first.</summary>
    private const int Between = 6, Patience = 3600;

    [ScriptWord("roll", "COUNT: rolls this often on the season's board, past stories, wheels and fights; buys more dice if needed. With 0 it only waits until the player may roll")]
    public static IEnumerator Roll(ScriptPlayer p, ScriptLine line)
    {
        var count = (int)line.Float(0);
        var (rolled, waited, began, seconds) = (0, 0, -1f, new List<float>());
        var time = 0f;
        var (isPressed, isDone) = (false, false);
        for (var frame = 0; !isDone; frame++, waited++)
        {
            if (waited > Patience) throw new ScriptFailure($"nothing moves after {rolled} rolls");
            yield return null;
            time += Clock.Delta;
            if (frame % Between != 0) continue;
            switch (Director.SceneFrames.LastOrDefault()?.TickLayer)
            {
                case LayerSeasonEventTop { IsIdle: true } board:
                    if (isPressed && board.HasRolled)
                    {
                        if (began >= 0) seconds.Add(time - began);
                        rolled++;
                    }

                    if (!isPressed || board.HasRolled) waited = 0;
                    isPressed = true;
                    began = time;
                    isDone = rolled >= count;
                    if (!isDone) board.OnClickedButton($"{LayerSeasonEventTopButtonId.RollDice}");
                    break;
                case LayerSeasonEventTop: break;
                case LayerSeasonEventFightDialog fight: Press(fight, $"{LayerSeasonEventFightDialog.LayerButtonId.Cancel}"); break;
                case LayerSeasonEventFeverTime wheel: Press(wheel, $"{LayerSeasonEventFeverTimeButtonId.Start}"); break;
                case LayerSeasonEventNotEnoughDiceDialog empty: Press(empty, $"{LayerSeasonEventNotEnoughDiceButtonId.PurchaseDice}"); break;
                case LayerSeasonEventTips tips: Press(tips, $"{LayerSeasonEventTipsButtonId.Close}"); break;
                case LayerMenuDialogBase dialog: Press(dialog, dialog.IsSingleButton ? "Button3" : "Button2"); break;
                default:
                    var story = World.Find<ScenarioEngine>();
                    if (story != null && !story.Ended) story.OnClickedPage();
                    began = -1;
                    break;
            }
        }

        Stable.Sort(seconds);
        if (seconds.Count > 0)
            p.Print(FormattableString.Invariant(
                $"  {rolled} rolls; from tap to tap {seconds[seconds.Count / 2]:0.0} s in the middle, {seconds[^1]:0.0} s at most"));

        void Press(LayerMenuDialogBase dialog, string button)
        {
            // Dialogs about anything else don't count as the board's time.
            if (dialog is not LayerSeasonEventFeverTime) began = -1;
            dialog.OnClickedButton(button);
        }
    }
}
