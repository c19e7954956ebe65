using System.Security.Cryptography;
using System.Text;

namespace Yunfan.Game;

/// <summary>Digests as lowercase hexadecimal text. They tell contents apart and protect nothing.</summary>
public static class MD5Helper
{
    public static string CalcMD5(string str) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(str)));

    public static string FileMD5(string filePath)
    {
        using var file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }
}
