using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>Packs table texts the way the game unpacks them. The key is a setting that ships with them: it keeps nothing secret.</summary>
public sealed class TableCipher(string key)
{
    public const string SettingsFile = "Config.bytes";

    public static TableCipher FromSettings(string sourceFolder)
    {
        var settings = File.ReadAllText(Path.Combine(sourceFolder, SettingsFile));
        return new(Regex.Match(settings, @"^\s*TABLE_KEY\s*=\s*(\S+)", RegexOptions.Multiline).Groups[1].Value);
    }

    public string Encipher(string text)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }
}
