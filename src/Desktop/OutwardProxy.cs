using System.Net;

namespace Yunfan.Desktop;

/// <summary>The proxy that the system names, for every address but this machine's own: the local server cannot be reached through it.</summary>
sealed class OutwardProxy(IWebProxy named) : IWebProxy
{
    public ICredentials Credentials { get => named.Credentials; set => named.Credentials = value; }
    public Uri GetProxy(Uri destination) => named.GetProxy(destination);
    public bool IsBypassed(Uri host) => host.IsLoopback || named.IsBypassed(host);
}
