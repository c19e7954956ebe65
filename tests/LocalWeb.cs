using System.Net;
using System.Runtime.CompilerServices;

namespace Yunfan;

/// <summary>For tests that need a web server of their own.</summary>
static class LocalWeb
{
    /// <summary>A proxy cannot lead to the tests' own servers.</summary>
    [ModuleInitializer]
    internal static void UseNoProxy() => HttpClient.DefaultProxy = new WebProxy();

    /// <summary>Listens at the first free port from this one on. By itself it begins below those that the system gives to sockets.</summary>
    public static HttpListener Listen(out string address, int? firstPort = null)
    {
        for (int port = firstPort ?? Random.Shared.Next(20000, 30000); ; port++)
        {
            // One that has failed to start is closed for good.
            var listener = new HttpListener { Prefixes = { (address = $"http://localhost:{port}/") } };
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException) { }
        }
    }
}
