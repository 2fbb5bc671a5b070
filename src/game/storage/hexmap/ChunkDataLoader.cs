namespace Hexhold.Storage;

/// <summary>The records of one group, read as they are walked. Those that cannot be read are left out.</summary>
public sealed class ChunkDataLoader<T>(
    ChunkGroupID groupID,
    IEnumerable<int> chunkIDs,
    Func<ChunkGroupID, int, T?> readAndDeserializeFunc
) : IEnumerable<T>
    where T : class
{
    public IEnumerator<T> GetEnumerator() =>
        chunkIDs.Select(chunkID => readAndDeserializeFunc(groupID, chunkID)).OfType<T>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
