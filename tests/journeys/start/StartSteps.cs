namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of start-up share.</summary>
public static class StartSteps
{
    public static ProfileModel Profile => CoreManager.Instance.ServerManager.ProfileController.Model;
}
