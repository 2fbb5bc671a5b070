/*
 * Looks through the static fields of the game's assembly for templates, single or in a collection,
 * builds them and tests the text keys of their labels. An exception thrown while building is not
 * caught here, so it ends the check.
 */
using System.Reflection;

namespace Hexhold.Workbench;

/// <summary>Builds every template that the game keeps in a static member, which asks for its sprites, sounds and texts.</summary>
internal sealed class TemplatesCheck : IContentCheck
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public IEnumerable<string> Run()
    {
        // Open generic types are left out because their static fields cannot be read without type
        // arguments. Auto-properties are covered through their private backing fields.
        var fields = typeof(GameStart)
            .Assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Statics))
            .Where(member =>
                member.FieldType.IsAssignableTo(typeof(Template))
                || member.FieldType.IsAssignableTo(typeof(IEnumerable<Template>))
            );
        foreach (var member in fields)
        {
            var value = member.GetValue(null);
            // A field that holds null gives an empty list.
            foreach (var template in value is Template one ? [one] : value as IEnumerable<Template> ?? [])
            {
                foreach (var label in template.BuildObject().GetAllInChildren<Label>(includeInactive: true))
                {
                    if (label.Key is { } key && !Texts.Has(key))
                        yield return $"{member.DeclaringType!.Name}: {label.Object.Path} has the unknown text key {key}";
                }
            }
        }
    }
}
