using System.Globalization;
using Client.Scripts.IAP;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>On the first visit players enter their month of birth, in which they get a gift.</summary>
public sealed partial class LayerMenuGemDialog
{
    private IEnumerator StateAgeConfirmation(StateStack s)
    {
        Answer? written = null;
        while (gv.Instance?.My?.BirthYYYYMM == 0)
        {
            written = LayerMenuAgeConfirmationDialog.Open(s, this, written);
            yield return null;
            if (written.Button != DialogButtonId.Button1)
            {
                Result!.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                yield break;
            }

            var now = Director.CurrentTime;
            var birth = int.TryParse(written.Text, CultureInfo.InvariantCulture, out var year)
                && int.TryParse(written.Text2, CultureInfo.InvariantCulture, out var month)
                ? new AgeBand(year, month)
                : default;
            if (!birth.IsPossible(now))
            {
                Purchaser.PushStateDialog(s, "AGE_CONFIRMATION_FAILED", null);
                yield return null;
                continue;
            }

            var sure = LayerMenuAgeRegistrationDialog.Open(s, this, birth, now);
            yield return null;
            if (sure.Button != DialogButtonId.Button2) continue;
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestChangeBirthdayApi(level, birth.Year, birth.Month));
            if (s.Error == 0) Purchaser.PushStateDialog(s, "AGE_REGISTRATION_COMP", birth.Texts(now));
            yield return null;
        }
    }
}
