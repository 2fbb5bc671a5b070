using System.Globalization;
using System.Text.Json;

namespace Hexhold.App;

/// <summary>Makes and removes scene objects, parses design texts and walks the hex grid.</summary>
public static class Lib
{
    public static void SetZero(SceneObject obj)
    {
        obj.LocalPosition = Vector3.Zero;
        obj.LocalRotation = Quaternion.Identity;
        obj.LocalScale = Vector3.One;
        if (obj is RectObject rect)
            rect.AnchoredPosition = Vector2.Zero;
    }

    public static SceneObject AddObject(SceneObject? parent) => SceneObject.Create("Object", parent);

    public static T AddObject<T>(SceneObject? parent)
        where T : Component, new() => SceneObject.Create(typeof(T).Name, parent).Add<T>();

    /// <summary>Instantiates a template at its parent's origin; without <paramref name="active"/> it stays as it was built.</summary>
    public static SceneObject AddObject(Template obj, SceneObject? parent, bool active = true) =>
        Settle(obj.InstantiateObject(parent), active);

    /// <inheritdoc cref="AddObject(Template, SceneObject?, bool)"/>
    public static T AddObject<T>(Template<T> obj, SceneObject? parent, bool active = true)
        where T : Component
    {
        var copy = obj.Instantiate(parent);
        Settle(copy.Object, active);
        return copy;
    }

    /// <summary>Shows an effect at the parent's place; it does not follow the parent.</summary>
    public static void AddFX(Template? obj, SceneObject parent)
    {
        if (obj != null)
            AddObject(obj, parent).SetParent(null);
    }

    /// <summary>Shows an effect under the parent after a delay of game time.</summary>
    public static void AddFX(Template obj, SceneObject parent, float delay) =>
        Streams.Timer(delay).Subscribe(_ => AddObject(obj, parent)).AddTo(parent);

    public static void RemoveObjects(SceneObject root, bool immediate = false)
    {
        foreach (var child in root.Children.ToArray())
        {
            child.SetActive(false);
            if (immediate)
                child.DestroyNow();
            else
                child.Destroy();
        }
    }

    /// <summary>Finds a descendant by name or path; at every level a direct child wins over deeper matches.</summary>
    public static SceneObject? FindChildRecursive(SceneObject root, string name) =>
        root.Find(name)
        ?? root.Children.Select(child => FindChildRecursive(child, name)).FirstOrDefault(found => found != null);

    public static Sprite GetSprite(string spriteName) => Sprites.Get(spriteName);

    /// <summary>Reads a number written with a decimal point or comma; 0 when it is none.</summary>
    public static float ConvertToFloat(string? value) =>
        float.TryParse(value?.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && float.IsFinite(number)
            ? number
            : 0;

    public static int ConvertToInt(string? value) => int.TryParse(value, out var number) ? number : 0;

    public static string[] ParseStr(string? data, string split) => (data ?? "").Split(split);

    public static string[] ParseStr(string? data, string[] split, StringSplitOptions options) =>
        (data ?? "").Split(split, options);

    public static string ObjectToJson<T>(T data)
        where T : notnull => FieldJson.Write(data);

    /// <summary>Reads a record by its saved fields; null when the text is no such record.</summary>
    public static T? JsonToObject<T>(string? json)
        where T : class
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : FieldJson.Read<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static int GetRandomIndex(IReadOnlyList<int> weights)
    {
        var draw = Rng.Range(0f, weights.Sum());
        float sum = 0;
        for (var i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            if (draw <= sum)
                return i;
        }
        return 0;
    }

    /// <summary>The neighbour in direction 1 to 6, clockwise from the upper right. Odd rows sit half a cell right.</summary>
    public static Vector2Int GetPositionByDirect(Vector2Int position, int direct)
    {
        var (x, y) = (position.X, position.Y);
        var parity = y % 2;
        return direct switch
        {
            1 => new(x + parity, y + 1),
            2 => new(x + 1, y),
            3 => new(x + parity, y - 1),
            4 => new(x - 1 + parity, y - 1),
            5 => new(x - 1, y),
            6 => new(x - 1 + parity, y + 1),
            _ => position,
        };
    }

    /// <summary>The ring of cells at a distance, counter-clockwise, ending with the one due right.</summary>
    public static List<Vector2Int> GetPositionsByRadius(Vector2Int position, int radius)
    {
        if (radius <= 0)
            return radius == 0 ? [position] : [];
        // The parity rule holds only for rows that are not negative, so the walk is shifted away from them.
        var shift = 10 * radius;
        var cell = new Vector2Int(position.X + shift + radius, position.Y + shift);
        var ring = new List<Vector2Int>(6 * radius);
        for (var direct = 6; direct >= 1; direct--)
        {
            for (var step = 0; step < radius; step++)
            {
                cell = GetPositionByDirect(cell, direct);
                ring.Add(new Vector2Int(cell.X - shift, cell.Y - shift));
            }
        }
        return ring;
    }

    private static SceneObject Settle(SceneObject copy, bool active)
    {
        SetZero(copy);
        if (active)
            copy.SetActive(true);
        return copy;
    }
}
