using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Yunfan.Game;

/// <summary>What the machine says of itself.</summary>
public static class DeviceInfo
{
    const string MainAdapter = "en0";

    public static string DeviceModel => $"{App.Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>The first hardware address, but none after the main adapter's; empty when there is none.</summary>
    public static string GetMacAddress()
    {
        foreach (var adapter in NetworkInterface.GetAllNetworkInterfaces())
        {
            string address = adapter.GetPhysicalAddress().ToString();
            if (address != "" || adapter.Description == MainAdapter) return address;
        }
        return "";
    }
}
