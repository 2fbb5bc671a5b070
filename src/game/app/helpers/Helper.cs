namespace Hexhold.App;

/// <summary>Small services that every area uses: duration texts, hit tests, side masks and the like.</summary>
public static partial class Helper
{
    private static readonly List<SceneObject> _uiHits = new(64);
    private static uint _lastUniqueId;

    /// <summary>Narrows to a float, with the largest finite value in place of an infinity.</summary>
    public static float ToFloatMax(double dValue) => Math.Clamp((float)dValue, float.MinValue, float.MaxValue);

    public static uint GetUniqueID() => unchecked(++_lastUniqueId);

    public static void Clear<T>(T[] a) => Array.Clear(a);

    /// <summary>Whether a touch that begins in this frame lies over the interface.</summary>
    public static bool IsOverUI() => IsOverUI_NoGarbage();

    public static bool IsOverUI_NoGarbage()
    {
        for (var i = 0; i < Input.TouchCount; i++)
            if (Input.GetTouch(i).Phase == TouchPhase.Began && Pointer.IsOverUi())
                return true;
        return false;
    }

    /// <summary>Whether a touch in any phase lies over an interface element that is not marked to be ignored.</summary>
    public static bool IsOverUI_ExcludeColliders()
    {
        for (var i = 0; i < Input.TouchCount; i++)
            if (CheckCanvas(Input.GetTouch(i).Position))
                return true;
        return false;
    }

    public static bool CheckCanvas(Vector2 screenPoint)
    {
        Pointer.RaycastAll(screenPoint, _uiHits);
        var isOver = _uiHits.Exists(static hit =>
            hit.Get<IgnoreCheckIsOverUI>() is not { Ignore: true } && hit.Get<Graphic>() != null
        );
        _uiHits.Clear();
        return isOver;
    }

    public static bool TryGetRectTransformScreenPosition(RectObject? rect, out Vector2 screenPos)
    {
        screenPos = Vector2.Zero;
        if (!rect.IsAlive() || rect.GetInParent<Canvas>(includeInactive: true) is null)
            return false;
        var area = rect.ScreenRect;
        screenPos = area.Min + area.Size * rect.Pivot;
        return true;
    }

    public static PlayerMask PlayerToMask(Player player) => player == Player.None ? 0 : (PlayerMask)(1 << (int)player);

    public static bool IsPlayerInMask(Player player, PlayerMask playerMask) =>
        (PlayerToMask(player) & ~playerMask) == 0;

    public static void InvokeNullChecked(this Action? action) => action?.Invoke();

    public static bool InvokeNullChecked(this Func<bool>? predicate) => predicate?.Invoke() ?? false;

    public static void InvokeIf(this Action e, bool condition)
    {
        if (condition)
            e();
    }

    public static bool IsNullOrDestroyed([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] object? obj) =>
        obj is null || Lifetime.IsDestroyed(obj);

    public static void DestroyThis(SceneObject? obj, float delay = 0) => obj.OrNull()?.Destroy(delay);

    /// <summary>Names an object and its ancestors, for log lines.</summary>
    public static string HierarchyNames(SceneObject? t, string delimiter = " < ")
    {
        if (t is null)
            return "<null>";
        List<string> names = [];
        for (var node = t; node != null; node = node.Parent)
            names.Add(node.Name);
        names.Add(t.IsAlive() ? "Scene: " + Scenes.ActiveName : "<no scene>");
        return string.Join(delimiter, names);
    }

    /// <summary>Hands the segments of a flattened circle to <paramref name="drawLine"/>, clockwise from the top.</summary>
    public static void DrawCircleGizmo(
        Vector2 center,
        float radius,
        float aspectRatio,
        int segments,
        bool isDashedLine,
        Action<Vector2, Vector2> drawLine
    )
    {
        var count = Math.Clamp(segments, 3, 256);
        for (var i = 1; i <= count; i++)
            if (!isDashedLine || i % 2 == 0)
                drawLine(PointAt(i - 1), PointAt(i));

        Vector2 PointAt(int index)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * index / count);
            return center + MathF.Abs(radius) * new Vector2(sin, cos / aspectRatio);
        }
    }

    public static bool IsEditMode() => false;

    /// <summary>Names a piece of design data in log lines.</summary>
    public static string GetAssetPath(object obj) => obj.GetType().Name;

    public static string GetStorePage() => AppSettings.Current.storePage;

    public static void OpenStorePage()
    {
        if (GetStorePage() is { Length: > 0 } address)
            Application.OpenUrl(address);
    }
}
