/*
 * Answers the game's requests from a local database. Send waits for the next frame, then
 * AnswerSafely runs Answer inside a transaction and saves the file, and the result or a
 * BackendError goes to the matching callback. Answer serves a ping or a login at once and, when an
 * account is open, passes the rest to Account, RatingLadder, ServerFunctions or TitleData, or
 * links an identity. _accountId is the open account, and _ownAccounts remembers those opened
 * during the run. RecoverEarlierFile has to come before the first request, because that request
 * reads the file.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Hexhold.Services;

/// <summary>The backend of a game without a network: one SQLite file in the data directory.</summary>
public sealed class LocalBackend : IBackend
{
    public const string FileName = "backend.db";

    private readonly string _path;

    // Loading SQLite takes a while, which the game spends building its first scene.
    private readonly Task<BackendDatabase> _opening = Task.Run(() => new BackendDatabase());

    /// <summary>The accounts that have logged in during this run, and so are proved to be this player's.</summary>
    private readonly HashSet<string> _ownAccounts = [];
    /// <summary>
    /// Null until the first request needs it; then either the loaded file or the empty database
    /// from _opening.
    /// </summary>
    private BackendDatabase? _database;
    private string? _accountId;

    public LocalBackend(string path) => _path = path;

    public bool IsClientLoggedIn => _accountId != null;

    private BackendDatabase Database => _database ??= FinishOpening();

    /// <summary>
    /// Closes the session only: _ownAccounts stays, so a later login can still take over the rating
    /// of an account that was open before.
    /// </summary>
    public void ForgetAllCredentials() => _accountId = null;

    public void Send<TResult>(IRequest<TResult> request, Action<TResult> onResult, Action<BackendError> onError) =>
        Runtime.NextFrame(() =>
        {
            // Answer returns plain objects, so the compiler does not check that its result fits
            // the request's TResult. A mismatch would throw in the cast below, and neither
            // callback would run.
            var answer = AnswerSafely(request);
            if (answer is BackendError error)
                onError(error);
            else
                onResult((TResult)answer);
        });

    /// <summary>Has SQLite undo a change that an earlier version, which wrote the file in place, left unfinished.</summary>
    public static void RecoverEarlierFile(string path)
    {
        if (!File.Exists(path + "-journal"))
            return;
        try
        {
            using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
            connection.Open();
            using var command = connection.CreateCommand();
            // The count itself is not used: SQLite rolls a leftover journal back when it first
            // reads the file, and this query makes it read.
            command.CommandText = "SELECT count(*) FROM sqlite_master";
            command.ExecuteScalar();
        }
        catch (SqliteException e)
        {
            Log.Error("[LocalBackend] A change that was cut short stays as it is: " + e.Message);
        }
    }

    public void Dispose()
    {
        // A loaded database is separate from the empty one, so both are disposed; if they are the
        // same object, the second call does nothing. Nothing is saved here, since each request
        // saves its own changes.
        _opening.GetAwaiter().GetResult().Dispose();
        _database?.Dispose();
    }

    /// <summary>Credentials are kept as digests, so that the file gives none away.</summary>
    private static string Digest(Identity identity) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(identity.Credential)));

    /// <summary>
    /// A missing or empty file gives the empty database, and so does a damaged one after it has
    /// been rejected; only a file that loads takes its place.
    /// </summary>
    private BackendDatabase FinishOpening()
    {
        var empty = _opening.GetAwaiter().GetResult();
        if (SafeFile.Read(_path) is not { Length: > 0 } file)
            return empty;
        try
        {
            return new BackendDatabase(file);
        }
        catch (InvalidDataException damage)
        {
            SafeFile.Reject(_path, damage.Message);
            return empty;
        }
    }

    private object AnswerSafely(object request)
    {
        try
        {
            // Only an exception rolls back. A returned BackendError commits, so a refusal in
            // Answer has to come before any write.
            var answer = Database.InTransaction(() => Answer(request));
            // Saved before the answer goes out, so a success is reported only after the write.
            Database.SaveTo(_path);
            return answer;
        }
        catch (Exception e)
        {
            // The request is rolled back, and its sender must not wait for ever.
            return new BackendError(BackendErrorCode.UnknownError, e.Message);
        }
    }

    private object Answer(object request)
    {
        if (request is PingRequest)
            return new EmptyResult();
        if (request is LoginRequest login)
            return LogIn(login);
        if (_accountId is null)
            return new BackendError(BackendErrorCode.NotAuthenticated, "The call needs a login");

        var account = new Account(Database, _accountId);
        var ladder = new RatingLadder(Database, account);
        return request switch
        {
            LinkRequest link => Link(link, _accountId),
            ExecuteCloudScriptRequest call => new ServerFunctions(account, ladder, FindOwnAccount).Run(call),
            GetTitleDataRequest read => TitleData.Read(read.Keys, ladder),
            GetUserDataRequest read => account.ReadTexts(Account.UserShelf, read.Keys),
            GetUserReadOnlyDataRequest read => account.ReadTexts(Account.ServerShelf, read.Keys),
            UpdateUserDataRequest write => account.WriteTexts(Account.UserShelf, write.Data),
            UpdateUserTitleDisplayNameRequest rename => account.Rename(rename.DisplayName),
            UpdateAvatarUrlRequest avatar => account.SetAvatarUrl(avatar.ImageUrl),
            GetLeaderboardRequest board => account.ReadLeaderboard(
                board,
                board.StatisticName == RatingLadder.Name ? ladder.ListRivals(board) : []
            ),
            PushRegistrationRequest => new EmptyResult(),
            _ => new BackendError(BackendErrorCode.InvalidParams, "Unknown request " + request.GetType().Name),
        };
    }

    private object LogIn(LoginRequest request)
    {
        if (request.Identity.Credential.Length == 0)
            return new BackendError(BackendErrorCode.InvalidParams, "The credential is empty");
        var id = OwnerOf(request.Identity);
        var isNew = id is null;
        if (isNew && !request.CreateAccount)
            return new BackendError(BackendErrorCode.AccountNotFound, "The identity has no account");
        if (id is null)
        {
            // 16 hexadecimal digits, which is 8 random bytes.
            id = RandomNumberGenerator.GetHexString(16);
            Database.Execute("INSERT INTO accounts (id) VALUES ($1)", id);
            Attach(request.Identity, id);
        }
        _accountId = id;
        _ownAccounts.Add(id);
        var account = new Account(Database, id);
        new RatingLadder(Database, account).SettleAbandonedFight();
        return new LoginResult(id, isNew, account.DisplayName);
    }

    /// <summary>
    /// Lets ServerFunctions reach another account only if a login has opened that account in this
    /// run.
    /// </summary>
    private Account? FindOwnAccount(string id) => _ownAccounts.Contains(id) ? new Account(Database, id) : null;

    private object Link(LinkRequest request, string accountId)
    {
        if (request.Identity.Credential.Length == 0)
            return new BackendError(BackendErrorCode.InvalidParams, "The credential is empty");
        // An identity that is free or already this account's passes; with force, Attach takes it
        // from its owner.
        if (!request.ForceLink && OwnerOf(request.Identity) is { } owner && owner != accountId)
            return new BackendError(BackendErrorCode.LinkedAccountAlreadyClaimed, "Another account has the identity");
        Attach(request.Identity, accountId);
        return new EmptyResult();
    }

    /// <summary>
    /// The kind is stored as its number, so reordering IdentityKind would lose the identities
    /// already saved.
    /// </summary>
    private string? OwnerOf(Identity identity) =>
        Database.QueryText(
            "SELECT account FROM identities WHERE kind = $1 AND digest = $2",
            (int)identity.Kind,
            Digest(identity)
        );

    /// <summary>
    /// Kind and digest form the primary key, so an identity has at most one account, while an
    /// account may have several identities. Attaching an identity again replaces its row.
    /// </summary>
    private void Attach(Identity identity, string accountId) =>
        Database.Execute(
            "REPLACE INTO identities VALUES ($1, $2, $3)",
            (int)identity.Kind,
            Digest(identity),
            accountId
        );
}
