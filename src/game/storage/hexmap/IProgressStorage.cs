namespace Hexhold.Storage;

/// <summary>A store whose life the progress service governs.</summary>
public interface IProgressStorage
{
    void OpenStorage();
    void FlushStorage();
    void CloseStorage();
    void WipeStorage();
}
