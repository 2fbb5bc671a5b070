/*
 * Walks the references between the game's types, starting at GameStart, and reports source files
 * whose types the walk never meets. Reach follows signatures, fields, attributes and the
 * instructions in method bodies, from which Tokens extracts the metadata references. Run then
 * widens the result by families until nothing changes, and only afterwards looks for the files of
 * what is left. The calls to Reach share _reached, which only grows.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Hexhold.Workbench;

/// <summary>
/// What no player reaches lies in a legacy folder. Reached is all that the start refers to, directly or through others,
/// and the whole of a family, such as a tree's nodes, of which the game uses some.
/// </summary>
internal sealed class UnreachedCheck : IContentCheck
{
    private const BindingFlags Everything =
        BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.DeclaredOnly;

    private static readonly Assembly game = typeof(GameStart).Assembly;

    /// <summary>
    /// Keyed by the signed 16-bit value of the instruction, as Tokens computes it.
    /// </summary>
    private static readonly Dictionary<short, OpCode> opcodes = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    /// <summary>
    /// Also marks what has been queued, so that circular references do not keep the walk going.
    /// </summary>
    private readonly HashSet<Type> _reached = [];

    public IEnumerable<string> Run()
    {
        Reach(typeof(GameStart));
        var files = Directory
            .GetFiles(Path.Combine(Repository.Root, "src", "game"), "*.cs", SearchOption.AllDirectories)
            .ToLookup(path => Path.GetFileNameWithoutExtension(path)!);
        // Nested types are left out since they have no file of their own to look up. The types
        // dropped here can still be reached and lead to others; they are just never reported or
        // used to widen a family.
        var types = game.GetTypes()
            .Where(type => !type.IsNested && !LeavesNoTrace(type) && !IsTurnBased(type))
            .ToList();
        // Each round walks from one unreached type whose base or interface is reached. That walk
        // may reach further families, so the search starts over. It ends because each round adds
        // at least the type it found.
        while (types.Find(type => !_reached.Contains(type) && Family(type).Any(_reached.Contains)) is { } relative)
            Reach(relative);
        var reached = _reached.Select(NameOf).ToHashSet();
        // Files of the same name are told apart by their namespace line, which must match exactly.
        return from type in types
            where !reached.Contains(NameOf(type))
            from file in files[type.Name.Split('`')[0]]
            where !file.Split(Path.DirectorySeparatorChar).Contains("legacy")
            where File.ReadLines(file).Contains($"namespace {type.Namespace};")
            select $"{Path.GetRelativePath(Repository.Root, file)} is never reached, and lies in no legacy folder";
    }

    /// <summary>A type shares its file with the generic form of the same name.</summary>
    private static string NameOf(Type type) => $"{type.Namespace}.{type.Name.Split('`')[0]}";

    // The engine's own base classes are no family: every component would belong to it.
    private static IEnumerable<Type> Family(Type type) =>
        type.GetInterfaces()
            .Append(type.BaseType)
            .OfType<Type>()
            .Select(Plain)
            .Where(each => each.Assembly == game && each != typeof(PopupBase));

    /// <summary>
    /// Turns a constructed generic type into its definition, so that uses with different type
    /// arguments count as one type.
    /// </summary>
    private static Type Plain(Type type) => type.IsGenericType ? type.GetGenericTypeDefinition() : type;

    // Constants are written into the code of whoever uses them.
    private static bool LeavesNoTrace(Type type) =>
        type.IsEnum
        || (type.GetMembers(Everything).All(member => member is FieldInfo { IsLiteral: true }) && type.IsAbstract);

    // The turn-based battle keeps its area to itself.
    private static bool IsTurnBased(Type type) => type.Namespace == typeof(CellBattle.BattleClient).Namespace;

    /// <summary>
    /// Works through a stack instead of recursing from type to type, as reference chains can be
    /// long. Properties and events need no case of their own: their accessors are among the
    /// methods.
    /// </summary>
    private void Reach(Type? start)
    {
        var open = new Stack<Type>();
        Add(start);
        while (open.TryPop(out var type))
        {
            Add(type.BaseType);
            type.GetInterfaces().ForEach(Add);
            type.GetCustomAttributesData()
                .SelectMany(each => each.ConstructorArguments)
                .ForEach(argument => Add(argument.Value as Type));
            type.GetNestedTypes(Everything).ForEach(Add);
            foreach (var member in type.GetMembers(Everything))
            {
                if (member is FieldInfo field)
                    Add(field.FieldType);
                else if (member is MethodBase method)
                    AddMethod(method);
            }
        }

        // Element types and type arguments are followed before the assembly is tested, because a
        // List or an array from elsewhere may still name a type of the game. A nested type also
        // brings in the type around it, and with it all that one refers to.
        void Add(Type? type)
        {
            if (type is null)
                return;
            if (type.HasElementType)
                Add(type.GetElementType());
            type.GetGenericArguments().ForEach(Add);
            if (type.IsGenericParameter || type.Assembly != game)
                return;
            type = Plain(type);
            Add(type.DeclaringType);
            if (_reached.Add(type))
                open.Push(type);
        }

        void AddMethod(MethodBase method)
        {
            method.GetParameters().ForEach(parameter => Add(parameter.ParameterType));
            Add((method as MethodInfo)?.ReturnType);
            // Abstract and interface methods without a body have only their signature to follow.
            if (method.GetMethodBody() is not { } body)
                return;
            body.LocalVariables.ForEach(local => Add(local.LocalType));
            foreach (var token in Tokens(body.GetILAsByteArray()!))
            {
                // A token inside generic code can stand for a type parameter, so it is resolved
                // with the type arguments of its surroundings. Constructors get null, since asking
                // them for generic arguments throws.
                var named = method.Module.ResolveMember(
                    token,
                    method.DeclaringType!.GetGenericArguments(),
                    method is MethodInfo ? method.GetGenericArguments() : null
                );
                Add(named as Type ?? named?.DeclaringType);
                // The type arguments of a call are not part of its declaring type, so they are
                // added separately.
                if (named is MethodInfo { IsGenericMethod: true } generic)
                    generic.GetGenericArguments().ForEach(Add);
            }
        }
    }

    /// <summary>
    /// Steps from instruction to instruction, because operands differ in length and one wrong step
    /// would make the rest of the bytes read as nonsense.
    /// </summary>
    private static IEnumerable<int> Tokens(byte[] code)
    {
        for (var i = 0; i < code.Length; )
        {
            short value = code[i++];
            // The byte 0xFE opens a two-byte instruction: FE 01 becomes 0xFE01, which is -511 as a
            // short and matches the key in the table.
            if (value == 0xFE)
                value = (short)(0xFE00 | code[i++]);
            var operand = opcodes[value].OperandType;
            if (
                operand
                is OperandType.InlineField
                    or OperandType.InlineMethod
                    or OperandType.InlineTok
                    or OperandType.InlineType
            )
                yield return BitConverter.ToInt32(code, i);
            // A switch holds a count and then that many four-byte targets, so three targets take 4
            // + 4 * 3 = 16 bytes. The default covers the remaining four-byte operands, tokens
            // included.
            i += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, i),
                _ => 4,
            };
        }
    }
}
