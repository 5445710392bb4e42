using System.Globalization;
using Client.Scripts.IAP;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Who comes for the first time says when he was born: the stall keeps something for that month.</summary>
public sealed partial class LayerMenuGemDialog
{
    private const string MenusBundle = "scenes/menus";

    private IEnumerator CoAskAge(StateStack s)
    {
        string[] written = [];
        while (gv.Instance?.My?.BirthYYYYMM == 0)
        {
            Ask(s, "Menus_AgeConfirmationDialog", written);
            yield return null;
            if (Result!.ResultDialogButtonId != DialogButtonId.Button1)
            {
                Result.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                yield break;
            }

            written = [Result.ResultInputDialogText, Result.ResultInputDialogText2];
            var now = Director.CurrentTime;
            var birth = int.TryParse(Result.ResultInputDialogText, CultureInfo.InvariantCulture, out var year) && int.TryParse(Result.ResultInputDialogText2, CultureInfo.InvariantCulture, out var month) ? new AgeBand(year, month) : default;
            if (!birth.IsPossible(now))
            {
                Purchaser.PushStateDialog(s, "AGE_CONFIRMATION_FAILED", null);
                yield return null;
                continue;
            }

            Ask(s, "Menus_AgeRegistrationDialog", birth, now);
            yield return null;
            var isRight = Result.ResultDialogButtonId == DialogButtonId.Button2;
            Result.ResetResult();
            if (!isRight) continue;
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestChangeBirthdayApi(level, birth.Year, birth.Month));
            if (s.Error == 0) Purchaser.PushStateDialog(s, "AGE_REGISTRATION_COMP", birth.Texts(now));
            yield return null;
        }

        Result!.ResetResult();
    }

    private void Ask(StateStack s, string dialog, params object[] more) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Handle!.LayerMap!, MenusBundle, dialog, true, true, [Result, UICamera, .. more]);
}
