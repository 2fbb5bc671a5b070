/*
 * Holds a hero's combat, movement and timing values, all taken in by one primary constructor. The
 * attribute makes the JSON reader call that constructor, so a value absent from the text falls
 * back to the default of its parameter. Parameters are matched to properties by name, so the two
 * must be renamed together.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Obsolete36.Parameters;

/// <summary>The hero's parameters. Whatever is not given, here or in a text, has its default.</summary>
[method: JsonConstructor]
public sealed class HeroParameters(
    int armor = 300,
    int damage = 100,
    float attackCooldown = 1,
    float swordAttackRadius = 1,
    float splashMeleeRadius = 1,
    float bowAttackRadius = 2,
    float bodyRadius = 0.5f,
    float moveSpeed = 1.5f,
    float revivalSeconds = 10,
    float lifeTime = 30,
    float fowSightRadius = 1,
    float fowRevealRadius = 1
)
{
    public int armor { get; } = armor;
    public int damage { get; } = damage;
    public float attackCooldown { get; } = attackCooldown;
    public float swordAttackRadius { get; } = swordAttackRadius;
    public float splashMeleeRadius { get; } = splashMeleeRadius;
    /// <summary>
    /// The one value that can be replaced after construction; the rest are fixed by the
    /// constructor.
    /// </summary>
    public float bowAttackRadius { get; set; } = bowAttackRadius;
    public float bodyRadius { get; } = bodyRadius;
    public float moveSpeed { get; } = moveSpeed;
    public float revivalSeconds { get; } = revivalSeconds;
    public float lifeTime { get; } = lifeTime;
    public float fowSightRadius { get; } = fowSightRadius;
    public float fowRevealRadius { get; } = fowRevealRadius;
}
