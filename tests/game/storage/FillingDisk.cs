namespace Hexhold.Tests.Storage;

/// <summary>Files in memory that share a limited room to grow into. A write that does not fit is cut off there.</summary>
public sealed class FillingDisk
{
    private readonly Dictionary<string, FileOnDisk> _files = [];

    public long Room { get; set; } = int.MaxValue;

    public Stream Open(string path) => _files.TryGetValue(path, out var file) ? file : _files[path] = new(this);

    private sealed class FileOnDisk(FillingDisk disk) : MemoryStream
    {
        public override void Write(byte[] buffer, int offset, int count)
        {
            var before = Length;
            var fitting = (int)Math.Clamp(before + disk.Room - Position, 0, count);
            if (fitting > 0)
                base.Write(buffer, offset, fitting);
            disk.Room -= Length - before;
            if (fitting < count)
                throw new IOException("No space left on device");
        }
    }
}
