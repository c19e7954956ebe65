using System.Globalization;

namespace Yunfan.Game;

/// <summary>Reads a material: lines like "Gray=1", and comments that begin with #.</summary>
static class MaterialReader
{
    public static Material Read(string name, byte[] bytes)
    {
        var material = new Material();
        foreach (var line in System.Text.Encoding.UTF8.GetString(bytes)
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#') continue;
            var (key, value) = (line.Split('=')[0], line[(line.IndexOf('=') + 1)..]);
            switch (key)
            {
                case "Gray": material.Gray = Number(); break;
                case "Alpha": material.Alpha = Number(); break;
                case "Additive": material.Additive = Number() != 0; break;
                case "Flash": material.Flash = Color.Parse(value); break;
                default: throw new InvalidDataException($"{name}: a material has no setting {key}");
            }

            float Number() => float.Parse(value, CultureInfo.InvariantCulture);
        }
        return material;
    }
}
