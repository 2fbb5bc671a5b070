namespace Hexhold.WorldMap;

/// <summary>
/// The gate through which every hex and building look passes. Sprites already share atlases and are batched as they
/// are drawn, so nothing is merged: a look serves as it is, and the first of each name is remembered as its master.
/// </summary>
public static class CombiMesh
{
    private static readonly Dictionary<string, SceneObject> listCombiObjs = [];

    /// <summary>The object to draw in place of <paramref name="objTarget"/>.</summary>
    public static SceneObject Create(string objName, SceneObject objTarget)
    {
        if (!listCombiObjs.GetValueOrDefault(objName).IsAlive())
            listCombiObjs[objName] = objTarget;
        return CreateFromDictionary(objName, objTarget);
    }

    /// <summary>The same for a name whose master exists.</summary>
    public static SceneObject CreateFromDictionary(string objName, SceneObject objTarget)
    {
        objTarget.SetActive(listCombiObjs[objName].IsAlive());
        return objTarget;
    }

    public static void Clear() => listCombiObjs.Clear();
}
