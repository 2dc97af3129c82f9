namespace Marivos;

/// <summary>Gathers frames into seconds. What is over is dropped, so a hitch costs a countdown one second at most.</summary>
internal struct SecondTimer
{
    private float _gathered;

    public bool Ticks(float deltaTime)
    {
        _gathered += deltaTime;
        if (_gathered < 1)
            return false;
        _gathered = 0;
        return true;
    }
}
