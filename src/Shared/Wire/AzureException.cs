namespace Nexa;

/// <summary>A result code as an error: code, weight and text travel together.</summary>
public class AzureException(ErrorCode code, string? message = null) : Exception(message ?? Text(code))
{
    public enum ErrorLevel
    {
        None = 0,
        Low = 1,
        Middle = 2,
        High = 3,
    }

    public ErrorCode Code { get; } = code;
    public ErrorLevel Level { get; } = LevelOf(code);

    internal static string? Text(ErrorCode code) => ExceptionFactory.Texts.GetValueOrDefault(code);

    private static ErrorLevel LevelOf(ErrorCode code) =>
        code is >= ErrorCode.Network_Connection_Failed and <= ErrorCode.Client_Error
            or ErrorCode.Already_Executed_Other_API or ErrorCode.Login_With_Another_Terminal ? ErrorLevel.High : ErrorLevel.Low;
}

/// <summary>The server's answer can't be used.</summary>
public sealed class InternalServerErrorException(string? message = null) : AzureException(ErrorCode.Internal_Server_Error, message);

/// <summary>Any error as code, weight and text.</summary>
public sealed class CombinedException(Exception? error)
{
    public ErrorCode Code { get; } = (error as AzureException)?.Code ?? ErrorCode.Client_Error;
    public AzureException.ErrorLevel Level { get; } = (error as AzureException)?.Level ?? AzureException.ErrorLevel.High;
    public string Message { get; } = (error as AzureException)?.Message ?? "";
}
