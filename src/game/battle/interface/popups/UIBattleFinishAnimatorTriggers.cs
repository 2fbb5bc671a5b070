/*
 * Holds one callback for each outcome. They only ever activate objects, so these must be hidden
 * beforehand for the reveal to be seen, and a repeated call changes nothing.
 */
namespace Hexhold.BattleInterface;

/// <summary>Reveals the buttons of the finish screen when its opening animation ends.</summary>
public sealed class UIBattleFinishAnimatorTriggers : Component
{
    internal Button _loseContinueButton = null!;
    internal Button _loseRetryButton = null!;
    internal Button _victoryContinueButton = null!;
    internal SceneObject _victoryHeroBar = null!;

    public void WinScreenAnimEnd()
    {
        _victoryContinueButton.Object.SetActive(true);
        _victoryHeroBar.SetActive(true);
    }

    public void LoseScreenAnimEnd()
    {
        _loseContinueButton.Object.SetActive(true);
        _loseRetryButton.Object.SetActive(true);
    }
}
