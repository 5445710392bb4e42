using System.Runtime.InteropServices;

namespace Server.Common;

/// <summary>Information about the machine for a player's fault report. No call sends it.</summary>
public static class SystemInfoExtensions
{
    public static JsonMap ToHashtable() => new()
    {
        ["DeviceModel"] = Device.Model,
        ["DeviceName"] = Environment.MachineName,
        ["DeviceType"] = "Desktop",
        ["DeviceUniqueIdentifier"] = "",
        ["GraphicsDeviceId"] = 0,
        ["GraphicsDeviceName"] = "",
        ["GraphicsDeviceVendor"] = "",
        ["GraphicsDeviceVendorId"] = 0,
        ["GraphicsDeviceVersion"] = "OpenGL 3.3",
        ["GraphicsMemorySize"] = 0,
        ["GraphicsShaderLevel"] = 33,
        ["OperatingSystem"] = RuntimeInformation.OSDescription,
        ["ProcessorCount"] = Environment.ProcessorCount,
        ["ProcessorType"] = $"{RuntimeInformation.ProcessArchitecture}",
        ["SupportedRenderTargetCount"] = 1,
        ["Supports3dTextures"] = false,
        ["SupportsAccelerometer"] = false,
        ["SupportsComputeShaders"] = false,
        ["SupportsGyroscope"] = false,
        ["SupportsInstancing"] = false,
        ["SupportsLocationService"] = false,
        ["SupportsRenderTextures"] = true,
        ["SupportsShadows"] = false,
        ["SupportsStencil"] = true,
        ["SupportsVibration"] = false,
        ["SystemMemorySize"] = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
    };
}

public static class PathExtensions
{
    public static string Combine(params string[] parts) => Path.Combine(parts);
}
