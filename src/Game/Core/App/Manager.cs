using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// The base of the engine-wide services. Those in <see cref="RegisterManagerHelper"/> take part in the game's life; they ask for
/// frame calls by implementing <see cref="IUpdate"/>, <see cref="ILateUpdate"/> or <see cref="IFixedUpdate"/>.
/// </summary>
public abstract class Manager<T> : LogicBase<T>, IManager where T : Manager<T>, new()
{
    /// <summary>Runs the steps on the root, at once up to the first wait and then on in every frame.</summary>
    public Routine StartRoutine(IEnumerator steps) => GameLogic.Instance.StartRoutine(steps);
    public void StopRoutine(Routine routine) => routine?.Stop();
}
