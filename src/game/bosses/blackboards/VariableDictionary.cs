/*
 * Keeps a list of named variables, each a boxed value with a type tag. The typed setters go
 * through Write, which creates or retags the variable, and the getters go through FindVariable,
 * which insists on the same tag. Object references get further checks, as they may be null or
 * destroyed by the time they are read. After a Merge, two dictionaries hold the same Variable
 * instances.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Bosses;

/// <summary>Named, typed values from which tree nodes read their services and numbers.</summary>
public sealed class VariableDictionary : Component
{
    public enum VariableType : byte
    {
        Object = 0,
        String = 1,
        Bool = 2,
        Int = 3,
        Float = 4,
        Vector2 = 22,
        Vector3 = 23,
        Bounds = 30,
        Rect = 31,
        Color = 40,
        Curve = 45,
        Sprite = 60,
        Texture2D = 62,
        RenderTexture = 63,
    }

    /// <summary>
    /// Holds at most one variable per name: Write reuses an existing one, and Merge removes its own
    /// before adding. Lookups walk the list, so their cost grows with its length.
    /// </summary>
    private readonly List<Variable> _list = new(16);

    public string GetString(string name) => Read<string>(name, VariableType.String);

    public bool GetBool(string name) => Read<bool>(name, VariableType.Bool);

    public int GetInt(string name) => Read<int>(name, VariableType.Int);

    public float GetFloat(string name) => Read<float>(name, VariableType.Float);

    public Vector2 GetVector2(string name) => Read<Vector2>(name, VariableType.Vector2);

    public Vector3 GetVector3(string name) => Read<Vector3>(name, VariableType.Vector3);

    public Bounds GetBounds(string name) => Read<Bounds>(name, VariableType.Bounds);

    public Rect GetRect(string name) => Read<Rect>(name, VariableType.Rect);

    public Color GetColor(string name) => Read<Color>(name, VariableType.Color);

    public Curve GetCurve(string name) => Read<Curve>(name, VariableType.Curve);

    public Sprite GetSprite(string name) => Read<Sprite>(name, VariableType.Sprite);

    public PixelTexture GetTexture2D(string name) => Read<PixelTexture>(name, VariableType.Texture2D);

    public RenderTexture GetRenderTexture(string name) => Read<RenderTexture>(name, VariableType.RenderTexture);

    /// <summary>
    /// Throws rather than returning null: KeyNotFoundException for an unknown name,
    /// InvalidOperationException for a null or destroyed object, and InvalidCastException for a
    /// wrong tag or class.
    /// </summary>
    public T Get<T>(string name)
        where T : class
    {
        var variable = FindVariable(name, VariableType.Object);
        if (variable.Value == null || Lifetime.IsDestroyed(variable.Value))
            throw new InvalidOperationException($"Variable '{variable}' object instance is missing");
        return variable.Value as T
            ?? throw new InvalidCastException($"Variable '{variable}' cannot be cast to '{typeof(T).Name}'");
    }

    /// <summary>
    /// Lets the compiler infer T from the variable that receives the value.
    /// </summary>
    public void Get<T>(string name, out T value)
        where T : class => value = Get<T>(name);

    /// <summary>Fills a cached reference on first use, and again after its object was destroyed.</summary>
    public T GetIfNull<T>(string name, [NotNull] ref T? target)
        where T : class => target = target == null || Lifetime.IsDestroyed(target) ? Get<T>(name) : target;

    /// <summary>
    /// Tags whatever it gets as Object. Set("speed", 5) compiles, but GetInt("speed") then throws,
    /// as the tag is not Int. A null is stored without complaint and throws only when Get reads it.
    /// </summary>
    public void Set(string name, object? value) => Write(name, VariableType.Object, value);

    public void SetString(string name, string value) => Write(name, VariableType.String, value);

    public void SetBool(string name, bool value) => Write(name, VariableType.Bool, value);

    public void SetInt(string name, int value) => Write(name, VariableType.Int, value);

    public void SetFloat(string name, float value) => Write(name, VariableType.Float, value);

    public void SetVector2(string name, Vector2 value) => Write(name, VariableType.Vector2, value);

    public void SetVector3(string name, Vector3 value) => Write(name, VariableType.Vector3, value);

    public void SetBounds(string name, Bounds value) => Write(name, VariableType.Bounds, value);

    public void SetRect(string name, Rect value) => Write(name, VariableType.Rect, value);

    public void SetColor(string name, Color value) => Write(name, VariableType.Color, value);

    public void SetCurve(string name, Curve value) => Write(name, VariableType.Curve, value);

    public void SetSprite(string name, Sprite value) => Write(name, VariableType.Sprite, value);

    public void SetTexture2D(string name, PixelTexture value) => Write(name, VariableType.Texture2D, value);

    public void SetRenderTexture(string name, RenderTexture value) => Write(name, VariableType.RenderTexture, value);

    /// <summary>
    /// Does nothing for an unknown name. After a merge it takes the variable from this dictionary
    /// only.
    /// </summary>
    public void Remove(string name) => _list.RemoveAll(variable => variable.Name == name);

    /// <summary>Takes over another dictionary's variables, which the two then share.</summary>
    public void Merge(VariableDictionary? another)
    {
        // Merging with itself would change the list while it is being walked, which throws.
        if (another == null || another == this)
            return;
        foreach (var variable in another._list)
        {
            // On a clash the incoming variable wins, and this dictionary's own value for the name
            // is lost.
            Remove(variable.Name);
            // Adds the same instance, so a later SetInt through either dictionary is seen in both.
            _list.Add(variable);
        }
    }

    /// <summary>
    /// Names are compared exactly, including case.
    /// </summary>
    private Variable? Find(string name)
    {
        foreach (var variable in _list)
            if (variable.Name == name)
                return variable;
        return null;
    }

    /// <summary>
    /// No conversion takes place between types: after SetInt("hp", 5), GetFloat("hp") throws
    /// InvalidCastException.
    /// </summary>
    private Variable FindVariable(string name, VariableType type)
    {
        var variable = Find(name) ?? throw new KeyNotFoundException($"Variable '{name}' is not defined");
        return variable.Type == type
            ? variable
            : throw new InvalidCastException($"Variable '{variable}' value type is not '{type}'");
    }

    /// <summary>
    /// The cast unboxes, which needs the exact type. It holds because each typed setter pairs a tag
    /// with the one type that its getter reads.
    /// </summary>
    private T Read<T>(string name, VariableType type) => (T)FindVariable(name, type).Value!;

    private void Write(string name, VariableType type, object? value)
    {
        if (Find(name) is not { } variable)
            _list.Add(variable = new Variable(name));
        // The tag is replaced along with the value. After SetInt and then SetFloat on one name,
        // GetFloat works and GetInt throws.
        variable.Type = type;
        variable.Value = value;
    }

    /// <summary>
    /// Must stay a reference type: Write changes the instance that Find returns, and Merge shares
    /// it.
    /// </summary>
    private sealed class Variable(string name)
    {
        public readonly string Name = name;
        public VariableType Type;
        public object? Value;

        /// <summary>
        /// Gives the error messages a form such as "hp:Int", which shows the stored tag next to the
        /// name.
        /// </summary>
        public override string ToString() => $"{Name}:{Type}";
    }
}
