using System.Security.Cryptography;
using System.Text;

namespace Yunfan.Game;

/// <summary>How the content's tables are packed.</summary>
public static class CryptoHelper
{
    public static string EncryptStr(string value, string key)
    {
        using var aes = Create(key);
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(value), PaddingMode.PKCS7));
    }

    /// <summary>Unpacks a text that was enciphered with AES and written as base64; null, and an error in the log, when that fails.</summary>
    public static string DecryptStr(string value, string key)
    {
        try
        {
            using var aes = Create(key);
            return Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(value), PaddingMode.PKCS7));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or ArgumentException)
        {
            Log.Error(e, nameof(DecryptStr));
            return null;
        }
    }

    static Aes Create(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
