using System.Runtime.CompilerServices;

namespace Client.Scenes.Fight;

/// <summary>An enumeration's number without boxing: fights are copied thousands of times a second.</summary>
internal static class EnumCode<T> where T : struct, Enum
{
    public static int ToInt(T value) => Unsafe.SizeOf<T>() == 1 ? Unsafe.As<T, byte>(ref value) : Unsafe.As<T, int>(ref value);

    public static T FromInt(int number)
    {
        if (Unsafe.SizeOf<T>() != 1) return Unsafe.As<int, T>(ref number);
        var small = checked((byte)number);
        return Unsafe.As<byte, T>(ref small);
    }
}
