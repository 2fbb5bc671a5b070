/*
 * Moves progress between the records in memory, their files and the backend. LoadFromFiles runs
 * once from the constructor and uses the identity file to decide whether the other files belong to
 * this installation. Every save goes through WriteFiles first, which notes in _notUploaded the
 * changed records that the backend shares, and Save_internal may then pass them to Upload. Each
 * progress file ends with the ClientId it was written under, and LoadRecord demands that ending.
 */
namespace Hexhold.Storage;

public sealed partial class UserDataService
{
    private void LoadFromFiles()
    {
        _clientId.SetDefault();
        var hadClientIdFile = FilePrefs.Exists(CLIENT_ID_KEY);
        var stored = (ClientIdHandler)_clientId.CreateEmptyClone();
        LoadRecord(stored, suffix: "");
        var isOurs = stored.isValid && stored.IsSameContent(_clientId);

        // A damaged identity file does not make the progress beside it somebody else's.
        var isIdentityDamaged = Hasher.WasInstallHashDamaged || (hadClientIdFile && !stored.isValid);
        // Progress counts as foreign only when the stored identity does not match and no damage
        // explains the mismatch.
        IsNew = !isOurs && !isIdentityDamaged;
        if (IsNew)
        {
            // This has to come before the save below, which writes default records under the same
            // file names.
            SetAsideForeignProgress();
            Note("Set default progress data");
        }
        else
        {
            // The files end with the identity they were written under, so a readable stored one is
            // used even where it differs from the current one.
            foreach (var record in _progressHandlers)
                LoadRecord(record, stored.isValid ? stored.ClientId : _clientId.ClientId);
        }

        var missing = _progressHandlers.FindAll(record => !record.isValid);
        missing.ForEach(record => record.SetDefault());
        // Without a matching identity file, all files are rewritten so that they end with the
        // current ClientId. If a record was missing, its default gets a file now.
        if (!isOurs || missing.Count > 0)
            Save_internal(filesOnly: true, force: true);
    }

    /// <summary>Nothing of another installation's realm is overwritten, and nothing of it lives on in the new one.</summary>
    private void SetAsideForeignProgress()
    {
        const string reason = "it belongs to another installation";
        _progressHandlers.ForEach(record => FilePrefs.SetAside(record.FileName, reason));
        // The last battle, the ledger and the tutorial are reset only together with a world that
        // was really set aside.
        if (!HexMapProgressStorage.SetAside(reason))
            return;
        HexBattleRunner.ForgetLastBattle(reason);
        DataManager.ClearLedger();
        TutorProgressStorage.StartOver(reason);
    }

    /// <summary>Imports a record from its file, whose text must end with the suffix; a file that fails is set aside.</summary>
    private static void LoadRecord(ProgressHandler record, string suffix)
    {
        record.Clear();
        var problem = "it is damaged or another installation's";
        try
        {
            // A file that does not exist is no damage: the record stays empty, nothing is
            // rejected, and the caller gives it defaults.
            if (FilePrefs.GetBytesSafe(record.FileName)?.ToStringUnsafe(StringType.Tight) is not { } text)
                return;
            // With the suffix "id7", the text "{}id7" imports "{}", while "{}id8" imports nothing
            // and the file is rejected below.
            if (text.EndsWith(suffix, StringComparison.Ordinal))
                record.Import(text[..^suffix.Length]);
        }
        catch (Exception e) when (FilePrefs.IsDamage(e))
        {
            problem = e.Message;
        }
        if (record.isValid)
            Note("Progress loaded from file " + record.GetDebugName());
        else
            FilePrefs.Reject(record.FileName, $"{record.GetDebugName()} {problem}");
    }

    /// <summary>Saves the dirty records, or all; <paramref name="onSaved"/> learns whether the backend took them.</summary>
    private void Save_internal(bool filesOnly, bool force, Action<bool>? onSaved = null)
    {
        _lastSaveTime = Time.Real;
        WriteFiles(force);
        if (force)
            SaveRecord(_clientId, suffix: "");
        if (filesOnly)
            onSaved?.Invoke(true);
        else
            Upload(force ? [.. SharedRecords] : [.. _notUploaded], onSaved);
    }

    private void WriteFiles(bool force)
    {
        foreach (var record in _progressHandlers)
        {
            // This must precede SaveRecord, whose export cleans the record and would hide that the
            // backend still lacks the change.
            if (record is { isDirty: true, PlayFabKey: not null })
            {
                _notUploaded.Add(record);
                _isUploadPending = true;
            }
            if (force || record.isDirty)
                SaveRecord(record, _clientId.ClientId);
        }
    }

    private void Upload(List<ProgressHandler> records, Action<bool>? onSaved)
    {
        // Cleared before the request starts, so that WriteFiles can raise it again for a change
        // made meanwhile. The answer then leaves all these records in _notUploaded.
        _isUploadPending = false;
        // Having nothing to send, or no login, is reported as success. Unsent records stay in
        // _notUploaded for a later upload.
        if (records.Count == 0 || !PlayFabWrapper.IsLoggedIn)
        {
            onSaved?.Invoke(true);
            return;
        }
        // The identity goes along with every upload, because Reconcile reads it to tell whose
        // progress the backend holds.
        PlayFabWrapper.UpdateUserData(
            records.Append(_clientId).ToDictionary(record => record.PlayFabKey!, ExportForUpload),
            result =>
            {
                // What changed again while the request was on its way is still to be sent.
                if (result is not null && !_isUploadPending)
                    _notUploaded.ExceptWith(records);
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

    // An export cleans the record, but one whose file could not be written must stay dirty.
    private static string ExportForUpload(ProgressHandler record)
    {
        var wasDirty = record.isDirty;
        var text = record.Export() ?? "";
        record.isDirty = wasDirty;
        return text;
    }

    private static void SaveRecord(ProgressHandler record, string suffix)
    {
        if (!record.isValid)
        {
            NoteError("Can't save invalid progress " + record.GetDebugName());
            return;
        }
        // An empty export leaves the existing file as it is.
        if (record.Export() is not { Length: > 0 } text)
        {
            Log.Warning($"[{nameof(UserDataService)}] No data to save from {record.GetDebugName()}");
            return;
        }
        try
        {
            FilePrefs.SetBytesSafe(record.FileName, (text + suffix).ToByteArrayUnsafe(StringType.Tight));
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            NoteError($"Failed to save {record.GetDebugName()} to file {record.FileName}\n{e.Message}");
            // The export has already cleaned the record, so it is marked again for a later pass to
            // retry the write.
            record.isDirty = true;
        }
    }
}
