using System.Security.Cryptography;
using System.Text;

namespace Yunfan.Game;

public static class CryptoHelper
{
    /// <summary>Unpacks a text that was enciphered with AES and written as base64; none, and a line in the log, when it can't be.</summary>
    public static string DecryptStr(string value, string key)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(key);
            return Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(value), PaddingMode.PKCS7));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or ArgumentException)
        {
            Log.Error(e, nameof(DecryptStr));
            return null;
        }
    }
}
