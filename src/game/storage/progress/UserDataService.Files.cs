namespace Hexhold.Storage;

public sealed partial class UserDataService
{
    private void LoadFromFiles()
    {
        _clientId.SetDefault();
        bool hadClientIdFile = FilePrefs.Exists(CLIENT_ID_KEY);
        var stored = (ClientIdHandler)_clientId.CreateEmptyClone();
        LoadRecord(stored, suffix: "");
        bool isOurs = stored.isValid && stored.IsSameContent(_clientId);

        // A damaged identity file does not make the progress beside it somebody else's.
        bool isIdentityDamaged = Hasher.WasInstallHashDamaged || (hadClientIdFile && !stored.isValid);
        IsNew = !isOurs && !isIdentityDamaged;
        if (IsNew)
        {
            HexMapProgressStorage.SetAside("it belongs to another installation");
            Note("Set default progress data");
        }
        else
        {
            foreach (var record in _progressHandlers)
                LoadRecord(record, stored.isValid ? stored.ClientId : _clientId.ClientId);
        }

        var missing = _progressHandlers.FindAll(record => !record.isValid);
        missing.ForEach(record => record.SetDefault());
        if (!isOurs || missing.Count > 0)
            Save_internal(filesOnly: true, force: true);
    }

    /// <summary>Imports a record from its file, whose text must end with the suffix; a file that fails is set aside.</summary>
    private static void LoadRecord(ProgressHandler record, string suffix)
    {
        record.Clear();
        string problem = "it is damaged or another installation's";
        try
        {
            if (FilePrefs.GetBytesSafe(record.FileName)?.ToStringUnsafe(StringType.Tight) is not { } text)
                return;
            if (text.EndsWith(suffix, StringComparison.Ordinal))
                record.Import(text[..^suffix.Length]);
        }
        catch (Exception e) when (FilePrefs.IsUnreadable(e))
        {
            problem = e.Message;
        }
        if (record.isValid)
            Note("Progress loaded from file " + record.GetDebugName());
        else
            FilePrefs.SetAside(record.FileName, $"{record.GetDebugName()} {problem}");
    }

    /// <summary>Saves the dirty records, or all; <paramref name="onSaved"/> learns whether the backend took them.</summary>
    private void Save_internal(bool filesOnly, bool force, Action<bool>? onSaved = null)
    {
        _lastSaveTime = Time.Real;
        Dictionary<string, string> upload = [];
        bool isAnyWritten = false;
        foreach (var record in _progressHandlers)
            if (force || record.isDirty)
                isAnyWritten |= SaveRecord(record, _clientId.ClientId, upload);

        bool hasUpload = !filesOnly && upload.Count > 0;
        if (isAnyWritten || hasUpload)
            SaveRecord(_clientId, suffix: "", upload);
        if (!hasUpload || !PlayFabWrapper.IsLoggedIn)
        {
            onSaved?.Invoke(true);
            return;
        }
        PlayFabWrapper.UpdateUserData(
            upload,
            result =>
            {
                Note(
                    result is null
                        ? "Progress data doesn't need to be saved to server"
                        : "Progress data saved to server"
                );
                onSaved?.Invoke(true);
            },
            () =>
            {
                NoteError("UpdateUserData failed");
                onSaved?.Invoke(false);
            }
        );
    }

    private static bool SaveRecord(ProgressHandler record, string suffix, Dictionary<string, string> upload)
    {
        if (!record.isValid)
        {
            NoteError("Can't save invalid progress " + record.GetDebugName());
            return false;
        }
        if (record.Export() is not { Length: > 0 } text)
        {
            Log.Warning($"[{nameof(UserDataService)}] No data to save from {record.GetDebugName()}");
            return false;
        }
        if (record.PlayFabKey != null)
            upload[record.PlayFabKey] = text;
        try
        {
            FilePrefs.SetBytesSafe(record.FileName, (text + suffix).ToByteArrayUnsafe(StringType.Tight));
            return true;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            NoteError($"Failed to save {record.GetDebugName()} to file {record.FileName}\n{e.Message}");
            record.isDirty = true;
            return false;
        }
    }
}
