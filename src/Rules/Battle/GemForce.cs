namespace Yunfan.Rules;

/// <summary>The damage that a gem carries, and its extra chance to strike critically.</summary>
struct GemForce
{
    public double Attack, Critical;
}
