namespace Yunfan.Game;

/// <summary>
/// The 64-bit Mersenne Twister. The server and every device draw the same numbers from the same seed, so it must stay exactly
/// MT19937-64.
/// </summary>
public sealed class MersenneTwisterHelper
{
    const int Words = 312, Middle = 156;
    const ulong Matrix = 0xB5026F5AA96619E9, Upper = 0xFFFFFFFF80000000, Lower = 0x7FFFFFFF;

    readonly ulong[] state = new ulong[Words];
    int next = Words;

    public MersenneTwisterHelper(ulong seed)
    {
        state[0] = seed;
        for (int i = 1; i < Words; i++) state[i] = 6364136223846793005 * (state[i - 1] ^ state[i - 1] >> 62) + (ulong)i;
    }

    public ulong Next()
    {
        if (next == Words) Twist();
        ulong y = state[next++];
        y ^= y >> 29 & 0x5555555555555555;
        y ^= y << 17 & 0x71D67FFFEDA60000;
        y ^= y << 37 & 0xFFF7EEE000000000;
        return y ^ y >> 43;
    }

    void Twist()
    {
        for (int k = 0; k < Words; k++)
        {
            ulong x = state[k] & Upper | state[(k + 1) % Words] & Lower;
            state[k] = state[(k + Middle) % Words] ^ x >> 1 ^ (x % 2 == 0 ? 0 : Matrix);
        }
        next = 0;
    }
}
