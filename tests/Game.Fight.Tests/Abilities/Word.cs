using ExecutionContext = Client.Scenes.Fight.ExecutionContext;

namespace Sixfold.Tests.Fight;

/// <summary>A kind with its values, and filters after '|': <c>HandCount 1 1 3 | Grade 1 2</c>.</summary>
internal static class Word
{
    public static ConditionContext Condition(string text) => new(Kind<ConditionType>(text), Values(text), Filters(text));
    public static TargetContext Target(string text) => new(Kind<TargetType>(text), Values(text), Filters(text));
    public static ExecutionContext Execution(string text) => new(Kind<ExecutionType>(text), Values(text));
    public static CardFilterContext Filter(string text) => new(Kind<CardFilterType>(text), Values(text));

    private static T Kind<T>(string text) where T : struct, Enum => Enum.Parse<T>(text.Split(' ')[0]);
    private static int[] Values(string text) => [.. text.Split('|')[0].Trim().Split(' ').Skip(1).Select(int.Parse)];
    private static CardFilterContext[] Filters(string text) => [.. text.Split('|').Skip(1).Select(filter => Filter(filter.Trim()))];
}
