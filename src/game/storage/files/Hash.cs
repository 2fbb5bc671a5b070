namespace Hexhold.Storage;

/// <summary>Some bytes of identity, with their hexadecimal text.</summary>
public readonly struct Hash(byte[] bytes)
{
    private readonly string _asString = Helper.ToHexString(bytes);

    public byte[] ToByteArray() => bytes;

    public override string ToString() => _asString;
}
