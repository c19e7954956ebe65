namespace Yunfan.Tests;

/// <summary>A client that hears nothing of what it is sent.</summary>
sealed class DeafConnection : IConnection
{
    public (int Handled, int Sent) Traffic => default;
    public bool IsGame => true;
    public void Send(msg_rsp envelope) { }
    public void CloseSoon() { }
    public void Abort() { }
}
