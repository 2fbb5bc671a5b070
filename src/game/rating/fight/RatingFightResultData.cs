/*
 * Carries a fight's outcome out with the request and the new scores back, with an error code that
 * tells how far they can be used.
 */
namespace Hexhold.Rating;

/// <summary>A rating fight's result, and what the backend made of it.</summary>
public sealed class RatingFightResultData
{
    public SafeBool isVictory;
    public RatingFightRegisterData registerData = null!;
    public SafeInt32 resultPlayerScore;
    public SafeInt32 resultEnemyScore;
    public ErrorCode errorCode;

    public bool isSuccess => errorCode == ErrorCode.NoError;

    public enum ErrorCode
    {
        /// <summary>
        /// The default of a new record; the sender takes it to mean that no answer has come yet, so
        /// it must stay first.
        /// </summary>
        NotInitialized,
        NoError,
        NetworkOrServerError,
        DuplicateRequest,
        SeasonIsClosed,
        ServerResponseTimeout,
        WrongFightID,
        NotRegisteredFight,
    }
}
