/*
 * Hands an AASpawnedObject to a callback that returns nothing.
 */
namespace Hexhold.Animation;

public delegate void OnSpawnActionDelegate(AASpawnedObject spawnedObject);
