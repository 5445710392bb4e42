namespace Sixfold.Game;

/// <summary>
/// Shows a screen or scene alone, with arguments that somebody made up. It stands on a static method beside the screen:
/// <code>
/// [MadeUp("Menus_RecoverStamina")] static void Refill(StateStack s, IOpener from) => …           // opens it; a third parameter, ModelHome m, names its scene
/// [MadeUp("Home at cards")] static Parcel Cards() => new(new CardTopParcel());                                   // for the scene Home
/// </code>
/// <c>./dev shot NAME FILE --account middle</c> draws it, scripts say <c>screen NAME</c> and <c>go Home "at cards"</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class MadeUpAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
